import { useEffect, useState } from "react";

export type StepDirection = "forward" | "back";

interface StepChange {
  /** Null until the first change. */
  direction: StepDirection | null;
  run: (() => void) | null;
}

/**
 * Changes the step of a wizard. The step in front has to know to which side it leaves: if that is the
 * other one than last time, the change comes one frame late. Until then further changes are dropped.
 *
 *     const { direction, changeStep } = useStepChange();
 *     const goBack = () => changeStep("back", () => setStep(step - 1));
 */
export function useStepChange() {
  const [{ direction, run }, setChange] = useState<StepChange>({ direction: null, run: null });

  useEffect(() => {
    if (!run) return;
    const frame = requestAnimationFrame(() => {
      run();
      setChange((current) => ({ ...current, run: null }));
    });
    return () => cancelAnimationFrame(frame);
  }, [run]);

  const changeStep = (to: StepDirection, change: () => void) => {
    if (run) return;
    // The first step leaves forward before anybody has said so.
    const isKnown = to === (direction ?? "forward");
    if (isKnown) change();
    setChange({ direction: to, run: isKnown ? null : change });
  };
  return { direction, changeStep };
}
