import { cssInterop } from "nativewind";
import { createContext, type ReactNode, useContext, useState } from "react";
import { type ScrollViewProps, View } from "react-native";
import {
  KeyboardAwareScrollView,
  useReanimatedKeyboardAnimation,
} from "react-native-keyboard-controller";
import { interpolate, useAnimatedStyle } from "react-native-reanimated";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { SavingArea } from "@/ui/forms/SavingArea";
import { AnimatedView } from "@/ui/theme/animated";
import { bottomInsetSpacer, footerPaddingTop, footerStyle } from "./screenSpacing";

interface ScreenBodyProps {
  children?: ReactNode;
  /** Another one scrolls back to the top. */
  contentKey?: string;
  /** What was entered is being saved: until that is done the form takes no presses. */
  saving?: boolean;
  scroll?: boolean;
  /** A bar under the body. */
  footer?: ReactNode;
  /** Whether the footer rides on top of the keyboard. */
  footerFollowsKeyboard?: boolean;
  contentClassName?: string;
  keyboardShouldPersistTaps?: ScrollViewProps["keyboardShouldPersistTaps"];
  /** The least space under the footer's content. */
  footerMinInset?: number;
  /** Stays in place above the scrolling body. */
  top?: ReactNode;
  /** Cuts off what doesn't fit a body that doesn't scroll. */
  clipContent?: boolean;
  className?: string;
  testID?: string;
}

/** The space that a focused caret keeps above the keyboard, or above the footer on top of it. */
const CARET_GAP = 12;
const CARET_GAP_ABOVE_FOOTER = 16;

cssInterop(KeyboardAwareScrollView, {
  className: "style",
  contentContainerClassName: "contentContainerStyle",
});

/**
 * Everything of a screen but its header:
 *
 *     <ScreenBody footer={<FormActionBar mainLabel={t("common.add")} onMain={add} />}>
 *       <Text className="text-foreground">{note}</Text>
 *     </ScreenBody>
 */
export function ScreenBody({
  children,
  contentKey,
  saving = false,
  scroll = true,
  footer,
  footerFollowsKeyboard = false,
  contentClassName = "p-5 pb-10",
  keyboardShouldPersistTaps = "handled",
  footerMinInset = 12,
  top,
  clipContent = false,
  className = "",
  testID,
}: ScreenBodyProps) {
  const { bottom } = useSafeAreaInsets();
  const [footerHeight, setFooterHeight] = useState(0);
  const restingPadding = Math.max(bottom, footerMinInset);
  const isFollowing = Boolean(footer) && footerFollowsKeyboard;

  return (
    <FooterInsetContext.Provider
      value={isFollowing ? footerHeight + footerPaddingTop + footerMinInset : 0}
    >
      <SavingArea isSaving={saving} className={`flex-1 bg-background ${className}`}>
        {top}
        {scroll ? (
          <KeyboardAwareScrollView
            key={contentKey}
            testID={testID}
            className="flex-1"
            contentContainerClassName={contentClassName}
            keyboardShouldPersistTaps={keyboardShouldPersistTaps}
            bottomOffset={
              isFollowing ? footerHeight + footerMinInset + CARET_GAP_ABOVE_FOOTER : CARET_GAP
            }
          >
            {children}
            {!footer && bottomInsetSpacer(bottom)}
          </KeyboardAwareScrollView>
        ) : (
          <View
            testID={testID}
            className={`flex-1 ${clipContent ? "overflow-hidden" : ""} ${contentClassName}`}
          >
            {children}
          </View>
        )}
        {isFollowing ? (
          <FollowingFooter
            restingPadding={restingPadding}
            minPadding={footerMinInset}
            onHeightChange={setFooterHeight}
          >
            {footer}
          </FollowingFooter>
        ) : (
          footer && <View style={[footerStyle, { paddingBottom: restingPadding }]}>{footer}</View>
        )}
      </SavingArea>
    </FooterInsetContext.Provider>
  );
}

const FooterInsetContext = createContext(0);

/** The height that the screen's footer takes above the keyboard. */
export function useFooterInset(): number {
  return useContext(FooterInsetContext);
}

function FollowingFooter({
  restingPadding,
  minPadding,
  onHeightChange,
  children,
}: {
  restingPadding: number;
  minPadding: number;
  onHeightChange: (height: number) => void;
  children: ReactNode;
}) {
  const keyboard = useReanimatedKeyboardAnimation();
  const followStyle = useAnimatedStyle(() => ({
    paddingBottom: interpolate(keyboard.progress.value, [0, 1], [restingPadding, minPadding]),
    transform: [{ translateY: -Math.abs(keyboard.height.value) }],
  }));
  return (
    <AnimatedView className="bg-background" style={[footerStyle, followStyle]}>
      <View onLayout={({ nativeEvent }) => onHeightChange(nativeEvent.layout.height)}>
        {children}
      </View>
    </AnimatedView>
  );
}
