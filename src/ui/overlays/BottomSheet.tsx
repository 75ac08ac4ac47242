import X from "lucide-react-native/icons/x";
import { type ReactNode, useEffect, useRef, useState } from "react";
import { useTranslation } from "react-i18next";
import {
  type LayoutChangeEvent,
  Pressable,
  ScrollView,
  type StyleProp,
  StyleSheet,
  Text,
  useWindowDimensions,
  View,
  type ViewStyle,
} from "react-native";
import { Gesture, GestureDetector } from "react-native-gesture-handler";
import { useReanimatedKeyboardAnimation } from "react-native-keyboard-controller";
import {
  interpolate,
  ReduceMotion,
  type SharedValue,
  useAnimatedReaction,
  useAnimatedStyle,
  useSharedValue,
  withSpring,
  withTiming,
} from "react-native-reanimated";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { scheduleOnRN } from "react-native-worklets";
import { AnimatedView } from "@/ui/theme/animated";
import { isReduceMotionEnabled, springs } from "@/ui/theme/motion";
import { useColors, useShadows } from "@/ui/theme/theme";
import { useStableCallback } from "@/ui/useStableCallback";
import { Backdrop } from "./Backdrop";
import { dismissKeyboard } from "./dismissKeyboard";
import { Overlay } from "./Overlay";
import { project, rubberband } from "./sheetPhysics";
import { ToastHost } from "./ToastHost";

interface BottomSheetProps {
  /** Keep the sheet mounted when this turns false, or it has no time to slide out. */
  visible: boolean;
  /** Without a title there is no header row, and so no close button. */
  title?: string;
  /** Called when the user wants to close the sheet; `visible` must then turn false. */
  onClose: () => void;
  /** Called each time the sheet has appeared and begins to slide in. */
  onShow?: () => void;
  children?: ReactNode;
  sheetStyle?: StyleProp<ViewStyle>;
  /** Stands left of the close button. */
  headerRight?: ReactNode;
  /** Stays visible under the scrolling body. */
  footer?: ReactNode;
  /** Turn it off for children that scroll by themselves. */
  scroll?: boolean;
}

/** The share of the panel's height past which a released drag closes the sheet. */
const DISMISS_RATIO = 0.3;
const TOP_GAP = 16;
const RESTING_PADDING = 20;
const KEYBOARD_PADDING = 12;
/** A finger that has not moved for so long rests. */
const REST_MS = 100;
const REDUCED_MOTION = { duration: 150, reduceMotion: ReduceMotion.Never };

/** A panel that slides up over the dimmed screen. Its body is created anew at every opening. */
export function BottomSheet(props: BottomSheetProps) {
  const { visible } = props;
  const [mounted, setMounted] = useState(false);
  const { height } = useWindowDimensions();
  const translateY = useSharedValue(height);
  const sheetHeight = useSharedValue(height);

  useEffect(() => {
    if (!visible || mounted) return;
    let isWanted = true;
    dismissKeyboard().then(() => {
      if (isWanted) setMounted(true);
    });
    return () => {
      isWanted = false;
    };
  }, [visible, mounted]);

  if (!mounted) return null;
  return (
    <MountedSheet
      {...props}
      translateY={translateY}
      sheetHeight={sheetHeight}
      unmount={() => setMounted(false)}
    />
  );
}

interface SlideProps {
  visible: boolean;
  /** How far the panel is below its resting place. */
  translateY: SharedValue<number>;
  sheetHeight: SharedValue<number>;
  unmount: () => void;
}

function MountedSheet({
  title,
  onClose,
  onShow,
  children,
  sheetStyle,
  headerRight,
  footer,
  scroll = true,
  ...slideProps
}: BottomSheetProps & SlideProps) {
  const { visible, translateY, sheetHeight } = slideProps;
  const { t } = useTranslation();
  const shadows = useShadows();
  const insets = useSafeAreaInsets();
  const { height: keyboardOffset } = useReanimatedKeyboardAnimation();

  const requestClose = () => {
    if (!visible) return;
    dismissKeyboard();
    onClose();
  };
  const { handleShow, handleLayout } = useSlide({ ...slideProps, onShow });
  const drag = useDrag({ ...slideProps, requestClose });

  const backdropStyle = useAnimatedStyle(() => ({
    opacity: interpolate(translateY.value, [0, sheetHeight.value], [1, 0], "clamp"),
  }));
  const keyboardStyle = useAnimatedStyle(() => ({
    paddingBottom: Math.abs(keyboardOffset.value),
  }));
  const restingPadding = Math.max(insets.bottom, RESTING_PADDING);
  const panelStyle = useAnimatedStyle(() => ({
    paddingBottom: Math.max(restingPadding - Math.abs(keyboardOffset.value), KEYBOARD_PADDING),
    transform: [{ translateY: translateY.value }],
  }));

  return (
    <Overlay visible onRequestClose={requestClose} onShow={handleShow}>
      <View className="flex-1" pointerEvents={visible ? "auto" : "none"}>
        <AnimatedView style={[StyleSheet.absoluteFill, backdropStyle]}>
          <Backdrop
            className="bg-black/40"
            onPress={requestClose}
            accessibilityLabel={title ? undefined : t("common.close")}
          />
        </AnimatedView>
        {/* What is left between the top gap and the keyboard is the panel's greatest height. */}
        <AnimatedView
          // A browser lets the children of "box-none" be pressed even inside "none".
          pointerEvents={visible ? "box-none" : "none"}
          className="flex-1 justify-end"
          style={[{ paddingTop: insets.top + TOP_GAP }, keyboardStyle]}
        >
          <AnimatedView
            onLayout={handleLayout}
            className="shrink rounded-t-3xl bg-background px-5"
            style={[shadows.raised, sheetStyle, panelStyle]}
          >
            <GestureDetector gesture={drag}>
              <View className="mb-1 items-center py-2">
                <View className="h-1 w-9 rounded-sm bg-border" />
              </View>
            </GestureDetector>
            {title ? (
              <TitleRow title={title} onClose={requestClose}>
                {headerRight}
              </TitleRow>
            ) : null}
            {scroll ? (
              <ScrollView
                className="shrink grow-0"
                keyboardShouldPersistTaps="handled"
                showsVerticalScrollIndicator={false}
              >
                {children}
              </ScrollView>
            ) : (
              children
            )}
            {footer ? <View className="pt-3">{footer}</View> : null}
            {/* Shows while the panel is pulled up, where there would be a gap under it. */}
            <View className="absolute inset-x-0 top-full h-full bg-background" />
          </AnimatedView>
        </AnimatedView>
        <ToastHost />
      </View>
    </Overlay>
  );
}

interface TitleRowProps {
  title: string;
  onClose: () => void;
  children?: ReactNode;
}

function TitleRow({ title, onClose, children }: TitleRowProps) {
  const { t } = useTranslation();
  const { sub } = useColors();
  return (
    <View className="mb-3 flex-row items-center gap-2">
      <Text
        accessibilityRole="header"
        className="flex-1 text-[17px] font-semibold leading-6 text-foreground"
      >
        {title}
      </Text>
      {children}
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={t("common.close")}
        hitSlop={12}
        onPress={onClose}
      >
        <X size={20} color={sub} />
      </Pressable>
    </View>
  );
}

/** Moves the panel after `visible`, and unmounts the sheet once it is out. */
function useSlide({
  visible,
  translateY,
  sheetHeight,
  unmount,
  onShow,
}: SlideProps & { onShow?: () => void }) {
  const isShown = useRef(false);
  const isLaidOut = useRef(false);
  const slideOuts = useRef(0);

  const slideIn = useStableCallback(() => {
    // The first layout puts the panel where it starts, and slides it in then.
    if (!isLaidOut.current) return;
    translateY.value = isReduceMotionEnabled()
      ? withTiming(0, REDUCED_MOTION)
      : withSpring(0, springs.standard);
  });
  const slideOut = useStableCallback(() => {
    const number = ++slideOuts.current;
    const handleEnd = (isFinished?: boolean) => {
      "worklet";
      scheduleOnRN(handleSlideOutEnd, number, Boolean(isFinished));
    };
    const target = sheetHeight.value;
    translateY.value = isReduceMotionEnabled()
      ? withTiming(target, REDUCED_MOTION, handleEnd)
      : withSpring(target, springs.standard, handleEnd);
  });
  /** A sheet that stopped on its way out would block the app: it slides on to its end. */
  const handleSlideOutEnd = useStableCallback((number: number, isFinished: boolean) => {
    if (visible || number !== slideOuts.current) return;
    if (isFinished) unmount();
    else slideOut();
  });

  const handleOutOfSight = useStableCallback(() => {
    if (!visible) unmount();
  });
  // The spring rests only long after, and until then nothing behind the sheet could be pressed.
  useAnimatedReaction(
    () => translateY.value > sheetHeight.value - 1,
    (isOut, wasOut) => {
      if (isOut && wasOut === false) scheduleOnRN(handleOutOfSight);
    },
  );

  useEffect(() => {
    if (!visible) slideOut();
    else if (isShown.current) slideIn();
  }, [visible, slideIn, slideOut]);

  const handleShow = () => {
    isShown.current = true;
    if (!visible) return;
    slideIn();
    onShow?.();
  };

  const handleLayout = ({ nativeEvent }: LayoutChangeEvent) => {
    const { height } = nativeEvent.layout;
    sheetHeight.value = height;
    if (isShown.current && isLaidOut.current) return;
    isLaidOut.current = true;
    // It starts right below the window, whatever its height was at its last closing.
    translateY.value = height;
    if (isShown.current && visible) slideIn();
  };

  return { handleShow, handleLayout };
}

/** Lets the panel follow the finger, which closes the sheet or lets the panel slide back. */
function useDrag({
  visible,
  translateY,
  sheetHeight,
  unmount,
  requestClose,
}: SlideProps & { requestClose: () => void }) {
  const dragStart = useSharedValue(0);
  const movedAt = useSharedValue(0);

  /** Both in one call: with the sheet unmounted but still `visible`, it would open again. */
  const finishDrag = useStableCallback(() => {
    unmount();
    requestClose();
  });

  return Gesture.Pan()
    .withTestId("sheet-handle")
    .hitSlop({ top: 10, bottom: 10 })
    .onStart(() => {
      dragStart.value = Math.max(translateY.value, 0);
    })
    .onUpdate((event) => {
      if (!visible) return;
      movedAt.value = Date.now();
      const distance = dragStart.value + event.translationY;
      translateY.value = distance < 0 ? -rubberband(-distance, sheetHeight.value) : distance;
    })
    .onEnd(({ velocityY }) => {
      if (!visible) return;
      // A browser reports the last speed even of a finger that has come to rest.
      const velocity = Date.now() - movedAt.value < REST_MS ? velocityY : 0;
      if (translateY.value + project(velocity) > sheetHeight.value * DISMISS_RATIO) {
        translateY.value = withSpring(
          sheetHeight.value,
          // It ends as soon as the panel is out of sight, not when it rests there. An upward start
          // would end it, too.
          { ...springs.momentum, velocity: Math.max(velocity, 0), overshootClamping: true },
          (isFinished) => {
            if (isFinished) scheduleOnRN(finishDrag);
          },
        );
      } else {
        translateY.value = withSpring(0, { ...springs.standard, velocity });
      }
    });
}
