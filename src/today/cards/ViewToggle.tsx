import type { ParseKeys } from "i18next";
import type { LucideIcon } from "lucide-react-native";
import ChevronDown from "lucide-react-native/icons/chevron-down";
import ChevronUp from "lucide-react-native/icons/chevron-up";
import { memo, useState } from "react";
import { useTranslation } from "react-i18next";
import { Pressable, Text, View } from "react-native";
import { useAnimatedReaction, useAnimatedStyle } from "react-native-reanimated";
import { scheduleOnRN } from "react-native-worklets";
import { chromeHidden } from "@/shell/tabs/chromeHidden";
import { AnimatedView } from "@/ui/theme/animated";
import { useColors } from "@/ui/theme/theme";

/** The way to the other view of the cards. */
export const ViewToggle = memo(function ViewToggle({ onPress }: { onPress: () => void }) {
  return (
    <Pressable accessibilityRole="button" hitSlop={8} onPress={onPress}>
      <ViewToggleLabel />
    </Pressable>
  );
});

/** Names the view that a press leads to, and changes along with the cards as they fold. */
function ViewToggleLabel() {
  const [isCompact, setIsCompact] = useState(false);
  useAnimatedReaction(
    () => chromeHidden.value > 0.5,
    (next, previous) => {
      if (next !== previous) scheduleOnRN(setIsCompact, next);
    },
  );
  const compactStyle = useAnimatedStyle(() => ({ opacity: 1 - chromeHidden.value }));
  const normalStyle = useAnimatedStyle(() => ({ opacity: chromeHidden.value }));
  return (
    <View className="items-end">
      {/* Without a height of its own it lies over the other one, and the longer one makes the room. */}
      <AnimatedView className="h-0" style={normalStyle} {...hiddenFromReaders(!isCompact)}>
        <Label labelKey="today.normalView" Icon={ChevronDown} />
      </AnimatedView>
      <AnimatedView style={compactStyle} {...hiddenFromReaders(isCompact)}>
        <Label labelKey="today.compactView" Icon={ChevronUp} />
      </AnimatedView>
    </View>
  );
}

function Label({ labelKey, Icon }: { labelKey: ParseKeys; Icon: LucideIcon }) {
  const { t } = useTranslation();
  const { tabTint } = useColors();
  return (
    <View className="flex-row items-center gap-0.5">
      <Text numberOfLines={1} className="text-[12px] font-semibold text-tint">
        {t(labelKey)}
      </Text>
      <Icon size={13} color={tabTint} />
    </View>
  );
}

function hiddenFromReaders(isHidden: boolean) {
  return {
    "aria-hidden": isHidden,
    importantForAccessibility: isHidden ? "no-hide-descendants" : "auto",
  } as const;
}
