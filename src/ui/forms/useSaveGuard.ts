import { NavigationContext } from "expo-router/react-navigation";
import { use, useEffect, useRef, useState } from "react";
import { Keyboard } from "react-native";
import { tellSaveFailure } from "@/ui/overlays/tellSaveFailure";

/** How to leave a form after an action; `false` keeps it open. */
export type Leave = false | (() => void);

/**
 * What the save button of a form runs:
 *
 *     const { save, isSaving } = useSaveGuard(async () => {
 *       await upsertNote(db, text);
 *       return router.back;
 *     });
 *     const buttons = (
 *       <FormActionBar mainLabel={t("common.save")} onMain={save} mainLoading={isSaving} />
 *     );
 *     return <ScreenBody saving={isSaving} footer={buttons}>{fields}</ScreenBody>;
 *
 * `save` gives how to leave the form, which happens once and only while the form is still in front;
 * `false` keeps it open, to be saved again. So does a failure, which is shown. A form in a sheet gives
 * the sheet's `onClose` and nothing more, since the user may have closed the sheet meanwhile.
 */
export function useSaveGuard<Args extends unknown[]>(save: (...args: Args) => Promise<Leave>) {
  const leaveInFront = useLeaving();
  const isLocked = useRef(false);
  const [isSaving, setIsSaving] = useState(false);

  const lock = (locks: boolean) => {
    isLocked.current = locks;
    setIsSaving(locks);
  };
  const saveOnce = async (...args: Args): Promise<void> => {
    if (isLocked.current) return;
    lock(true);
    // What is typed from now on would be lost.
    Keyboard.dismiss();
    let leave: Leave = false;
    try {
      leave = await save(...args);
    } catch (error) {
      tellSaveFailure("save")(error);
    }
    if (leave) leaveInFront(leave, () => lock(false));
    else lock(false);
  };
  return { save: saveOnce, isSaving };
}

/** Leaves a form once its screen is in front. The user may come back to one that led further. */
function useLeaving() {
  const screen = use(NavigationContext);
  const isGone = useRef(false);
  useEffect(() => {
    isGone.current = false;
    return () => {
      isGone.current = true;
    };
  }, []);

  const onNextFocus = (run: () => void) => {
    const stop = screen?.addListener("focus", () => {
      stop?.();
      run();
    });
  };
  return (leave: () => void, onReturn: () => void) => {
    const leaveNow = () => {
      if (!isGone.current) leave();
      onNextFocus(onReturn);
    };
    if (screen?.isFocused() === false) onNextFocus(leaveNow);
    else leaveNow();
  };
}
