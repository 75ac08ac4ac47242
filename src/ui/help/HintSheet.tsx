import { useIsFocused } from "expo-router";
import { useEffect, useState } from "react";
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

function useHintVisibility(hintId: HintId, isHeldBack: boolean) {
  const isFocused = useIsFocused();
  const { isDismissed } = useHint(hintId);
  const [wasDismissed, setWasDismissed] = useState(isDismissed);
  /** The hint waits until nothing else is in front. */
  const [isDue, setIsDue] = useState(false);
  const [visible, setVisible] = useState(false);
  /** A tab is built before it is first visited, maybe by a link to a form. */
  const [wasVisited, setWasVisited] = useState(isFocused);
  if (isFocused && !wasVisited) setWasVisited(true);

  if (wasDismissed !== isDismissed) {
    setWasDismissed(isDismissed);
    // It may have been brought back.
    setIsDue(wasDismissed);
  }
  if (isDue && isFocused && !isHeldBack) {
    setIsDue(false);
    setVisible(true);
  }

  useEffect(() => {
    if (!wasVisited) return;
    let isWanted = true;
    isHintDismissed(hintId).then((isKnown) => {
      if (isWanted) setIsDue(!isKnown);
    });
    return () => {
      isWanted = false;
    };
  }, [hintId, wasVisited]);

  return [visible, setVisible] as const;
}
