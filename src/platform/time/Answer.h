// Lets a routine wait for what somebody tells later:
//
//   const bool isLoaded = co_await Answer<bool>([=](auto tell) { stages->LoadStage(stage, tell); });
//
// It waits for good when nobody ever tells.
#pragma once
#include <optional>

#include "platform/time/Routine.h"

template <class T>
class Answer : public Wait {
 public:
  explicit Answer(const std::function<void(std::function<void(T)> tell)>& ask) {
    condition = [told = told_] { return told->has_value(); };
    ask([told = told_](T answer) { *told = std::move(answer); });
  }
  bool await_ready() const { return told_->has_value(); }
  T await_resume() const { return **told_; }

 private:
  std::shared_ptr<std::optional<T>> told_ = std::make_shared<std::optional<T>>();
};
