import type { LucideIcon } from "lucide-react-native";
import Eye from "lucide-react-native/icons/eye";
import FileX from "lucide-react-native/icons/file-x";
import RotateCcw from "lucide-react-native/icons/rotate-ccw";
import { type RefObject, useEffect, useRef } from "react";
import { useTranslation } from "react-i18next";
import { Pressable, Text, View } from "react-native";
import { GestureDetector } from "react-native-gesture-handler";
import {
  ReduceMotion,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withTiming,
} from "react-native-reanimated";
import { haptics } from "@/platform/haptics";
import { dragsAreNoPresses } from "@/platform/screen/dragsAreNoPresses";
import { Button } from "@/ui/Button";
import { Card } from "@/ui/lists/Card";
import { AnimatedView } from "@/ui/theme/animated";
import { type BannerVariant, getBannerVariantStyle } from "@/ui/theme/bannerColors";
import { measureHeight } from "@/ui/theme/measureHeight";
import { isReduceMotionEnabled } from "@/ui/theme/motion";
import { useColors } from "@/ui/theme/theme";
import { useAnimatedTarget } from "@/ui/theme/useAnimatedTarget";
import { useLingering } from "@/ui/useLingering";
import { useUncovering } from "./useUncovering";

interface DraftBannerProps {
  /** Whether there is a draft to offer. */
  visible: boolean;
  onPreview: () => void;
  onRestore: () => void;
  onDiscard: () => void;
  variant?: BannerVariant;
}

/** Offers a form's draft. A drag to the right uncovers what else can be done with it. */
export function DraftBanner(props: DraftBannerProps) {
  const createdAt = useRef(Date.now());
  const hasPeeked = useRef(false);
  const isShown = useLingering(props.visible, SLIDE_MS);
  return isShown && <ShownBanner {...props} createdAt={createdAt} hasPeeked={hasPeeked} />;
}

interface BannerHistory {
  createdAt: RefObject<number>;
  /** Or the user has found the actions without that. */
  hasPeeked: RefObject<boolean>;
}

interface BannerAction {
  name: string;
  label: string;
  Icon: LucideIcon;
  run: () => void;
}

function ShownBanner({ createdAt, hasPeeked, ...props }: DraftBannerProps & BannerHistory) {
  const { visible, onPreview, onDiscard, variant = "info" } = props;
  const { t } = useTranslation();
  const colors = getBannerVariantStyle(variant, useColors());
  const { isOpen, settle, drag, cardStyle } = useUncovering(ACTIONS_WIDTH, () => {
    hasPeeked.current = true;
  });
  const slide = useSlide(visible, createdAt);
  usePeek(visible, settle, { createdAt, hasPeeked });

  const actions: BannerAction[] = [
    { name: "preview", label: t("drafts.banner.preview"), Icon: Eye, run: onPreview },
    { name: "discard", label: t("drafts.banner.discard"), Icon: FileX, run: onDiscard },
  ];
  return (
    <AnimatedView
      pointerEvents={visible ? "auto" : "none"}
      className="overflow-hidden"
      style={slide.frameStyle}
    >
      <AnimatedView className="px-5 pt-4" style={slide.contentStyle} onLayout={slide.handleLayout}>
        <View className="overflow-hidden rounded-card" style={{ backgroundColor: colors.accent }}>
          <CoveredActions
            actions={actions}
            isOpen={isOpen}
            colors={colors}
            onDone={() => settle(false)}
          />
          <GestureDetector gesture={drag} touchAction="pan-y">
            <AnimatedView style={cardStyle}>
              <View {...dragsAreNoPresses}>
                <OfferCard
                  actions={actions}
                  isOpen={isOpen}
                  colors={colors}
                  onRestore={props.onRestore}
                />
                {/* Nobody presses the button that has faded away. */}
                {isOpen && (
                  <Pressable
                    accessible={false}
                    tabIndex={-1}
                    className="absolute inset-0"
                    onPress={() => settle(false)}
                  />
                )}
              </View>
            </AnimatedView>
          </GestureDetector>
        </View>
      </AnimatedView>
    </AnimatedView>
  );
}

interface BannerPartProps {
  actions: readonly BannerAction[];
  /** Whether the card is off the actions. */
  isOpen: boolean;
  colors: ReturnType<typeof getBannerVariantStyle>;
}

function CoveredActions({
  actions,
  isOpen,
  colors: { bg, text },
  onDone,
}: BannerPartProps & { onDone: () => void }) {
  return (
    <View
      aria-hidden={!isOpen}
      className="absolute inset-y-0 left-0 flex-row items-center gap-2 px-2"
    >
      {actions.map(({ name, label, Icon, run }) => (
        <Pressable
          key={name}
          accessibilityRole="button"
          accessibilityLabel={label}
          tabIndex={isOpen ? 0 : -1}
          className="h-11 w-11 items-center justify-center rounded-card"
          style={{ backgroundColor: bg }}
          onPress={() => {
            haptics.tap();
            run();
            onDone();
          }}
        >
          <Icon size={20} color={text} />
        </Pressable>
      ))}
    </View>
  );
}

function OfferCard({
  actions,
  isOpen,
  colors: { bg, accent, text, buttonBg },
  onRestore,
}: BannerPartProps & { onRestore: () => void }) {
  const { t } = useTranslation();
  const buttonOpacity = useAnimatedTarget(isOpen ? 0 : 1, FADING);
  const buttonStyle = useAnimatedStyle(() => ({ opacity: buttonOpacity.value }));
  return (
    <Card
      padding="sm"
      className="flex-row items-center gap-3 border"
      style={{ backgroundColor: bg, borderColor: accent }}
    >
      <Text
        accessibilityActions={actions.map(({ name, label }) => ({ name, label }))}
        onAccessibilityAction={({ nativeEvent }) =>
          actions.find(({ name }) => name === nativeEvent.actionName)?.run()
        }
        className="flex-1 text-sm font-semibold"
        style={{ color: text }}
      >
        {t("drafts.banner.title")}
      </Text>
      <AnimatedView style={buttonStyle}>
        <Button
          size="md"
          color={buttonBg}
          icon={<RotateCcw size={16} color="#ffffff" />}
          label={t("drafts.banner.restore")}
          onPress={onRestore}
        />
      </AnimatedView>
    </Card>
  );
}

/** Two buttons of 44 with 8 around each. */
const ACTIONS_WIDTH = 112;
const FADING = { duration: 150 };
const SLIDE_MS = 260;
/** A form settles first: nothing slides before it is that old. */
const SETTLING_MS = 450;
const PEEK = { afterMs: 1200, openMs: 900 };
/** No limit any more, so that the banner can grow. */
const FULL_HEIGHT = 1000;

function settlingMs(createdAt: RefObject<number>): number {
  return Math.max(0, SETTLING_MS - (Date.now() - createdAt.current));
}

/** Lets the banner slide into its place from above, and out again. */
function useSlide(visible: boolean, createdAt: RefObject<number>) {
  const shown = useSharedValue(0);
  const height = useSharedValue(0);

  useEffect(() => {
    const isStill = isReduceMotionEnabled();
    const timing = { duration: isStill ? 0 : SLIDE_MS, reduceMotion: ReduceMotion.Never };
    const delay = visible && !isStill ? settlingMs(createdAt) : 0;
    shown.value = withDelay(delay, withTiming(visible ? 1 : 0, timing), ReduceMotion.Never);
  }, [visible, createdAt, shown]);

  const frameStyle = useAnimatedStyle(() => ({
    maxHeight: shown.value < 1 ? height.value * shown.value : FULL_HEIGHT,
  }));
  const contentStyle = useAnimatedStyle(() => ({
    opacity: shown.value,
    transform: [{ translateY: (shown.value - 1) * height.value }],
  }));
  return { frameStyle, contentStyle, handleLayout: measureHeight(height) };
}

/** Uncovers the actions once for a moment, unless the user has found them already. */
function usePeek(
  visible: boolean,
  settle: (opens: boolean) => void,
  { createdAt, hasPeeked }: BannerHistory,
) {
  useEffect(() => {
    if (!visible) return;
    let closing: ReturnType<typeof setTimeout>;
    const opening = setTimeout(
      () => {
        if (hasPeeked.current || isReduceMotionEnabled()) return;
        hasPeeked.current = true;
        settle(true);
        closing = setTimeout(() => settle(false), PEEK.openMs);
      },
      settlingMs(createdAt) + SLIDE_MS + PEEK.afterMs,
    );
    return () => {
      clearTimeout(opening);
      clearTimeout(closing);
    };
  }, [visible, settle, createdAt, hasPeeked]);
}
