import { renderHook } from "@testing-library/react-native";
import { getPalettes } from "@/ui/theme/palette";
import type { ScreenModeInput } from "./resolveScreenMode";
import { useScreenMode } from "./useScreenMode";

const calm: ScreenModeInput = { ultra: false, planned: false, simulation: false, reason: null };
const { danger, info, simulation } = getPalettes(null).light;

test("overlays win over the day's reason, and a mode that ends leaves its colour", () => {
  const { result, rerender } = renderHook(useScreenMode, { initialProps: calm });
  expect(result.current).toMatchObject({ mode: null, active: false, color: info, day: null });

  rerender({ ultra: true, planned: true, simulation: true, reason: "illness" });
  expect(result.current).toMatchObject({
    mode: "ultra",
    color: "#f97316",
    overlays: [{ mode: "ultra" }, { mode: "planned" }, { mode: "simulation", color: simulation }],
    day: { mode: "illness", color: danger },
  });

  rerender({ ...calm, reason: "recovery" });
  expect(result.current).toMatchObject({ mode: "recovery", color: "#8b5cf6", overlays: [] });
  rerender(calm);
  expect(result.current).toMatchObject({ mode: null, active: false, color: "#8b5cf6" });
});
