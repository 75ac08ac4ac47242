import { type ReactNode, useLayoutEffect } from "react";
import { ScrollView, Text, View } from "react-native";
import { useAnimatedStyle, useSharedValue } from "react-native-reanimated";
import { MutedText } from "@/ui/MutedText";
import { AnimatedView } from "@/ui/theme/animated";
import { settleAt } from "@/ui/theme/motion";
import { Backdrop } from "./Backdrop";
import { FadingOverlay } from "./FadingOverlay";

interface DialogFrameProps {
  visible: boolean;
  title?: string;
  message: string;
  /** A press beside the card and the system's back action. */
  onDismiss: () => void;
  /** What stands under the message. */
  children: ReactNode;
}

const HIDDEN_SCALE = 0.95;

/** A card in the middle of the dimmed screen, with a title, a message and what answers it. */
export function DialogFrame({ visible, title, message, onDismiss, children }: DialogFrameProps) {
  const { grow, style } = useGrowth(visible);
  return (
    <FadingOverlay visible={visible} onRequestClose={onDismiss} onShow={grow}>
      <Backdrop className="bg-black/45" onPress={onDismiss} />
      <View pointerEvents="box-none" className="flex-1 justify-center p-8">
        <AnimatedView className="max-h-full w-full rounded-2xl bg-card p-6" style={style}>
          <ScrollView className="shrink grow-0">
            {title ? (
              <Text
                accessibilityRole="header"
                className="mb-2 text-[17px] font-bold leading-6 text-foreground"
              >
                {title}
              </Text>
            ) : null}
            <MutedText>{message}</MutedText>
          </ScrollView>
          {children}
        </AnimatedView>
      </View>
    </FadingOverlay>
  );
}

function useGrowth(visible: boolean) {
  const scale = useSharedValue(HIDDEN_SCALE);
  useLayoutEffect(() => {
    if (visible) scale.value = HIDDEN_SCALE;
  }, [visible, scale]);

  const grow = () => {
    scale.value = settleAt(1);
  };
  const style = useAnimatedStyle(() => ({ transform: [{ scale: scale.value }] }));
  return { grow, style };
}
