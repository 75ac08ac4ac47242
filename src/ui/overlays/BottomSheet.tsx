import X from "lucide-react-native/icons/x";
import { type ReactNode, type RefObject, useEffect, useRef, useState } from "react";
import { useTranslation } from "react-i18next";
import {
  Pressable,
  ScrollView,
  type StyleProp,
  StyleSheet,
  Text,
  useWindowDimensions,
  View,
  type ViewStyle,
} from "react-native";
import { GestureDetector } from "react-native-gesture-handler";
import { useReanimatedKeyboardAnimation } from "react-native-keyboard-controller";
import { interpolate, useAnimatedStyle, useSharedValue } from "react-native-reanimated";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { SavingArea } from "@/ui/forms/SavingArea";
import { AnimatedView } from "@/ui/theme/animated";
import { useColors, useShadows } from "@/ui/theme/theme";
import { Backdrop } from "./Backdrop";
import { dismissKeyboard } from "./dismissKeyboard";
import { Overlay } from "./Overlay";
import { useSheetDrag } from "./sheetMotion/useSheetDrag";
import { useSheetSlide } from "./sheetMotion/useSheetSlide";
import { ToastHost } from "./ToastHost";
import { TouchShield } from "./TouchShield";
import { CloseSheetContext } from "./useCloseSheet";
import { useIsInFront } from "./useIsInFront";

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
  /** A body that doesn't fit opens scrolled to its end, where the thumb is. */
  startAtEnd?: boolean;
  /** The scrolling body, for a sheet that shows something new at its top. */
  bodyRef?: RefObject<ScrollView | null>;
  /** What was entered is being saved: until that is done, body and footer take no presses. */
  saving?: boolean;
}

const TOP_GAP = 16;
const RESTING_PADDING = 20;
const KEYBOARD_PADDING = 12;

/**
 * A panel that slides up over the dimmed screen. Its body is created anew at every opening. While a
 * link has brought another screen to the front it is away, too.
 *
 *     <BottomSheet visible={visible} title={t("note.title")} onClose={close}>
 *       <Text className="text-foreground">{note}</Text>
 *     </BottomSheet>
 */
export function BottomSheet(props: BottomSheetProps) {
  const isInFront = useIsInFront();
  const visible = props.visible && isInFront;
  const [mounted, setMounted] = useState(false);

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

  return mounted && <MountedSheet {...props} visible={visible} unmount={() => setMounted(false)} />;
}

function MountedSheet({
  visible,
  unmount,
  title,
  onClose,
  onShow,
  children,
  sheetStyle,
  headerRight,
  footer,
  scroll = true,
  startAtEnd,
  bodyRef,
  saving = false,
}: BottomSheetProps & { unmount: () => void }) {
  const { height } = useWindowDimensions();
  // Out of sight, however high the panel turns out.
  const translateY = useSharedValue(height);
  const sheetHeight = useSharedValue(height);
  const slide = { visible, translateY, sheetHeight, unmount };
  const { t } = useTranslation();
  const shadows = useShadows();
  const insets = useSafeAreaInsets();
  const { height: keyboardOffset } = useReanimatedKeyboardAnimation();

  const requestClose = () => {
    if (!visible) return;
    dismissKeyboard();
    onClose();
  };
  const { isMoving, startMoving, handleShow, handleLayout } = useSheetSlide({ ...slide, onShow });
  const drag = useSheetDrag({ ...slide, startMoving, requestClose });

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
    <Overlay onRequestClose={requestClose} onShow={handleShow}>
      <AnimatedView style={[StyleSheet.absoluteFill, backdropStyle]}>
        <Backdrop
          className="bg-black/40"
          onPress={requestClose}
          accessibilityLabel={title ? undefined : t("common.close")}
        />
      </AnimatedView>
      {/* What is left between the top gap and the keyboard is the panel's greatest height. */}
      <AnimatedView
        pointerEvents="box-none"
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
          <CloseSheetContext value={requestClose}>
            {/* It reaches to the panel's edges, or one couldn't scroll there. */}
            <SavingArea isSaving={saving} className="-mx-5 shrink px-5">
              {scroll ? (
                <ScrollingBody startAtEnd={startAtEnd} bodyRef={bodyRef}>
                  {children}
                </ScrollingBody>
              ) : (
                children
              )}
              {footer ? <View className="pt-3">{footer}</View> : null}
            </SavingArea>
          </CloseSheetContext>
          {/* Shows while the panel is pulled up, where there would be a gap under it. */}
          <View className="absolute inset-x-0 top-full h-full bg-background" />
        </AnimatedView>
      </AnimatedView>
      <ToastHost />
      {/* A hasty finger would hit whatever slides under it. */}
      {isMoving && <TouchShield />}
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
        // Up to the panel's edge on the right, and on the left only up to its neighbour.
        hitSlop={{ top: 14, bottom: 14, left: 8, right: 20 }}
        onPress={onClose}
      >
        <X size={20} color={sub} />
      </Pressable>
    </View>
  );
}

function ScrollingBody({
  startAtEnd,
  bodyRef,
  children,
}: Pick<BottomSheetProps, "startAtEnd" | "bodyRef" | "children">) {
  const ownRef = useRef<ScrollView>(null);
  const body = bodyRef ?? ownRef;
  return (
    <ScrollView
      ref={body}
      onContentSizeChange={() => {
        if (startAtEnd) body.current?.scrollToEnd({ animated: false });
      }}
      // Larger than its content, or it would cut the shadows of cards.
      className="-mx-5 -my-1 shrink grow-0"
      contentContainerClassName="px-5 py-1"
      keyboardShouldPersistTaps="handled"
      // Nothing else may tell that there is more above.
      showsVerticalScrollIndicator={startAtEnd === true}
      persistentScrollbar={startAtEnd}
    >
      {children}
    </ScrollView>
  );
}
