import { useIsFocused } from "expo-router";
import { useEffect, useRef, useState } from "react";
import { Text } from "react-native";
import { BottomSheet } from "@/ui/overlays/BottomSheet";
import { useStableCallback } from "@/ui/useStableCallback";
import { HintSheetFooter } from "./HintSheetFooter";
import { type HintId, isHintDismissed, useHint } from "./hints";

interface HintSheetProps {
  hintId: HintId;
  title: string;
  body: string;
  /** Something else is open that the user came for: the hint follows it. */
  isHeldBack?: boolean;
  /** Called at first too. */
  onVisibleChange?: (visible: boolean) => void;
}

/** Explains a screen by itself whenever it is built, until the user asks not to see it again. */
export function HintSheet({
  hintId,
  title,
  body,
  isHeldBack = false,
  onVisibleChange,
}: HintSheetProps) {
  const [visible, setVisible] = useHintVisibility(hintId, isHeldBack);
  const close = () => setVisible(false);

  const reportVisible = useStableCallback((isVisible: boolean) => onVisibleChange?.(isVisible));
  useEffect(() => reportVisible(visible), [visible, reportVisible]);

  return (
    <BottomSheet
      visible={visible}
      title={title}
      onClose={close}
      footer={<HintSheetFooter hintId={hintId} onClose={close} />}
    >
      <Text className="text-[15px] leading-[22px] text-foreground">{body}</Text>
    </BottomSheet>
  );
}

/**
 * Unless it is dismissed, a hint is due when its screen is first visited, and again when it is brought
 * back. It then shows as soon as nothing else is in front.
 */
function useHintVisibility(hintId: HintId, isHeldBack: boolean) {
  const isFocused = useIsFocused();
  const { isDismissed } = useHint(hintId);
  const [isDue, setIsDue] = useState(false);
  const [visible, setVisible] = useState(false);

  const wasAsked = useRef(false);
  useEffect(() => {
    if (isDismissed) wasAsked.current = false;
    if (isDismissed || !isFocused || wasAsked.current) return;
    wasAsked.current = true;
    // Only now, since a tab is built long before its first visit. If a link to a form has led here, the
    // form opens before the answer comes, and the hint waits for it.
    isHintDismissed(hintId).then((isKnown) => setIsDue(!isKnown));
  }, [hintId, isDismissed, isFocused]);

  if (isDue && isFocused && !isHeldBack) {
    setIsDue(false);
    setVisible(!isDismissed);
  }

  return [visible, setVisible] as const;
}
