import type { ReactNode } from "react";
import { KeyboardAwareScrollView } from "react-native-keyboard-controller";
import {
  type EntryOrExitLayoutType,
  ReduceMotion,
  SlideInLeft,
  SlideInRight,
  SlideOutLeft,
  SlideOutRight,
} from "react-native-reanimated";
import { useFooterInset } from "@/ui/screen/ScreenBody";
import { AnimatedView } from "@/ui/theme/animated";
import { isReduceMotionEnabled } from "@/ui/theme/motion";
import type { StepDirection } from "./useStepChange";

interface StepPageProps {
  /** Null for the first page, which comes with its screen. */
  direction: StepDirection | null;
  /** Off for a step with a list that scrolls by itself. */
  scroll?: boolean;
  children: ReactNode;
}

/**
 * What a wizard shows of one step. With the step as its key, the next one slides in as it slides out:
 *
 *     <WizardBody {...frame} scene={String(step)}>
 *       <StepPage key={step} direction={direction}>{fields}</StepPage>
 *     </WizardBody>
 */
export function StepPage({ direction, scroll = true, children }: StepPageProps) {
  const footerInset = useFooterInset();
  const { entering, exiting } = isReduceMotionEnabled() ? STILL : SLIDES[direction ?? "forward"];
  return (
    <AnimatedView
      entering={direction ? entering : undefined}
      exiting={exiting}
      className="absolute inset-0"
    >
      {scroll ? (
        <KeyboardAwareScrollView
          className="flex-1"
          contentContainerClassName="grow gap-4 px-5 pb-10 pt-1"
          keyboardShouldPersistTaps="handled"
          bottomOffset={footerInset + CARET_GAP}
        >
          {children}
        </KeyboardAwareScrollView>
      ) : (
        children
      )}
    </AnimatedView>
  );
}

const CARET_GAP = 8;

type Slide = Partial<Record<"entering" | "exiting", EntryOrExitLayoutType>>;

const STILL: Slide = {};

const SLIDE_MS = 300;
const { Never } = ReduceMotion;

const SLIDES: Record<StepDirection, Slide> = {
  forward: {
    entering: SlideInRight.duration(SLIDE_MS).reduceMotion(Never),
    exiting: SlideOutLeft.duration(SLIDE_MS).reduceMotion(Never),
  },
  back: {
    entering: SlideInLeft.duration(SLIDE_MS).reduceMotion(Never),
    exiting: SlideOutRight.duration(SLIDE_MS).reduceMotion(Never),
  },
};
