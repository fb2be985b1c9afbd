// Dressing a boss: painting a full look sheet from the wardrobe's pictures, and reading a kept one.
#include <benchmark/benchmark.h>

#include "boss/BossCustomizationModel.h"
#include "boss/BossEnums.h"
#include "boss/BossInfo.h"
#include "boss/BossSheets.h"
#include "core/InstanceController.h"
#include "core/ServerVarsModel.h"
#include "platform/Platform.h"

namespace {
// Clears the world and sets up just the controllers and the wardrobe model, without a scene, then
// runs one frame before the plain custom look is made.
std::shared_ptr<BossInfo> Undressed() {
  World::Clear();
  World::Create("Controllers")->Add<InstanceController>();
  World::Create("Models")->Add<BossCustomizationModel>();
  ServerVarsModel::ABTestingFlag = false;
  World::RunFrame();
  return std::make_shared<BossInfo>(BossLook::Plain(BossID::Custom));
}
}  // namespace

static void PaintSheet(benchmark::State& state) {
  const auto boss = Undressed();
  const auto size = static_cast<BossSizeLWF>(state.range(0));
  // The sheet is used by nobody, so DoNotOptimize keeps the compiler from dropping the work.
  for (auto _ : state) benchmark::DoNotOptimize(BossSheets::CreateSheet(boss, size));
  World::Clear();
}
BENCHMARK(PaintSheet)->ArgName("size")->Arg(1)->Arg(2)->Arg(3)->Unit(benchmark::kMillisecond);

static void ReadKeptSheet(benchmark::State& state) {
  // Painting and packing happen once, ahead of the loop, and so does making the target texture;
  // only the decoding is timed.
  const std::string png = BossSheets::CreateSheet(Undressed(), BossSizeLWF::Normal)->ToPng();
  const auto shown = Texture::Make(1024, 1024);
  for (auto _ : state) shown->Decode(png);
  World::Clear();
}
BENCHMARK(ReadKeptSheet)->Unit(benchmark::kMillisecond);
