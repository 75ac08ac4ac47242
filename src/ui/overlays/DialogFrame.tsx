import { type ReactNode, useLayoutEffect, useRef } from "react";
import { ScrollView, Text, View } from "react-native";
import {
  ReduceMotion,
  useAnimatedStyle,
  useSharedValue,
  withSpring,
  withTiming,
} from "react-native-reanimated";
import { AnimatedView } from "@/ui/theme/animated";
import { isReduceMotionEnabled, springs } from "@/ui/theme/motion";
import { Backdrop } from "./Backdrop";
import { Overlay } from "./Overlay";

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
  const entry = useEntry(visible);
  const content = useLastShown(
    visible,
    <>
      <ScrollView className="shrink grow-0">
        {title ? (
          <Text
            accessibilityRole="header"
            className="mb-2 text-[17px] font-bold leading-6 text-foreground"
          >
            {title}
          </Text>
        ) : null}
        <Text className="text-sm leading-5 text-muted">{message}</Text>
      </ScrollView>
      {children}
    </>,
  );
  return (
    <Overlay visible={visible} animation="fade" onRequestClose={onDismiss} onShow={entry.start}>
      <Backdrop className="bg-black/45" onPress={onDismiss} />
      <View pointerEvents="box-none" className="flex-1 justify-center p-8">
        <AnimatedView className="max-h-full w-full rounded-2xl bg-card p-6" style={entry.style}>
          {content}
        </AnimatedView>
      </View>
    </Overlay>
  );
}

function useEntry(visible: boolean) {
  const opacity = useSharedValue(0);
  const scale = useSharedValue(HIDDEN_SCALE);

  useLayoutEffect(() => {
    if (!visible) return;
    opacity.value = 0;
    scale.value = HIDDEN_SCALE;
  }, [visible, opacity, scale]);

  const start = () => {
    const isReduced = isReduceMotionEnabled();
    const timing = { duration: isReduced ? 150 : 200, reduceMotion: ReduceMotion.Never };
    opacity.value = withTiming(1, timing);
    scale.value = isReduced ? withTiming(1, timing) : withSpring(1, springs.standard);
  };
  const style = useAnimatedStyle(() => ({
    opacity: opacity.value,
    transform: [{ scale: scale.value }],
  }));
  return { start, style };
}

/** The content, kept as it was while the dialog fades out: its texts may be gone by then. */
function useLastShown(visible: boolean, content: ReactNode): ReactNode {
  const last = useRef<ReactNode>(null);
  useLayoutEffect(() => {
    if (visible) last.current = content;
  });
  return visible ? content : last.current;
}
