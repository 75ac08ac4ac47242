import type { ComponentProps, ReactNode } from "react";
import { OfferedDraft } from "@/food/drafts/OfferedDraft";
import type { DraftOffer } from "@/food/drafts/useDraftOffer";
import { useStayWhileSaving } from "@/ui/forms/useStayWhileSaving";
import { DoubleTapShield } from "@/ui/overlays/TouchShield";
import { ScreenBody } from "@/ui/screen/ScreenBody";

interface WizardBodyProps {
  form: ComponentProps<typeof OfferedDraft>["form"] & Pick<DraftOffer<unknown>, "pendingDraft">;
  saving: boolean;
  /** Stands above the steps and says which one is in front. */
  progress: ReactNode;
  footer: ReactNode;
  /** Another one for each step: what comes with it takes no second tap of a double tap. */
  scene: string;
  /** The `StepPage` in front. */
  children: ReactNode;
}

/** The screen of a wizard, with the offer of an older draft at its top. */
export function WizardBody({ form, saving, progress, footer, scene, children }: WizardBodyProps) {
  useStayWhileSaving(saving);
  return (
    <>
      <ScreenBody
        scroll={false}
        clipContent
        contentClassName=""
        saving={saving}
        top={
          <>
            <OfferedDraft visible={form.pendingDraft !== null} form={form} />
            {progress}
          </>
        }
        footer={footer}
        footerFollowsKeyboard
      >
        {children}
      </ScreenBody>
      <DoubleTapShield scene={scene} />
    </>
  );
}
