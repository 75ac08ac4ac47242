import { useCallback, useEffect, useState } from "react";

export type StepDirection = "forward" | "back";

interface StepChange {
  /** Null until the first change. */
  direction: StepDirection | null;
  run: (() => void) | null;
}

/**
 * Changes the step of a wizard one frame late: by then the step in front knows to which side it
 * leaves. Until then further changes are dropped.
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

  const changeStep = useCallback(
    (to: StepDirection, change: () => void) =>
      setChange((current) => (current.run ? current : { direction: to, run: change })),
    [],
  );
  return { direction, changeStep };
}
