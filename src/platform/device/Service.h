// Base of the outside services: stores, ads, analytics and the like. A phone build puts its own in place at
// the start; everywhere else a stand-in answers, which tests can tell what to say.
#pragma once
#include <functional>
#include <memory>
#include <vector>

#include "platform/network/Answers.h"

template <class T>
class Service {
 public:
  virtual ~Service() = default;
  static T& Get() {
    if (!current) current = T::MakeStandIn();
    return *current;
  }
  static void Use(std::unique_ptr<T> service) { current = std::move(service); }

 private:
  static inline std::unique_ptr<T> current;
};

// How a stand-in answers. Answers never come inside the call that asked.
class StandIn {
 public:
  enum class Answer { Succeed, Fail, Late };
  Answer answer = Answer::Succeed;

  // Gives the answers that were held back while it was late.
  void AnswerNow(bool succeed = true) {
    for (auto& late : std::exchange(late_, {})) Answers::Post([late, succeed] { late(succeed); });
  }

 protected:
  void Reply(std::function<void(bool succeeds)> code) {
    if (answer == Answer::Late) {
      late_.push_back(std::move(code));
    } else {
      Answers::Post([code = std::move(code), succeeds = answer == Answer::Succeed] { code(succeeds); });
    }
  }

 private:
  std::vector<std::function<void(bool)>> late_;
};
