import { type ReactNode, useEffect } from "react";
import { useTranslation } from "react-i18next";
import { type LayoutChangeEvent, ScrollView } from "react-native";
import {
  Easing,
  ReduceMotion,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withTiming,
} from "react-native-reanimated";
import { AnimatedView } from "@/ui/theme/animated";
import { isReduceMotionEnabled } from "@/ui/theme/motion";
import { useEffectiveColorScheme } from "@/ui/theme/theme";
import { NO_TAG_ID } from "@/values/noTagId";
import { getTagColorStyle } from "@/values/tagColors";
import { Chip } from "./Chip";
import { CHIP_TOUCH_SLOP } from "./ChipFrame";
import { useChosenInView } from "./useChosenInView";

export interface TagChipPickerProps {
  tags: readonly { id: string; name: string; color: string }[];
  /** The one chosen tag; null for no tag. */
  value?: string | null;
  onChange?: (tagId: string | null) => void;
  /** Makes it a choice of several tags, among them `NO_TAG_ID` for no tag. */
  multiValue?: readonly string[];
  onChangeMulti?: (tagIds: string[]) => void;
  /** The chips appear one after another. */
  animateIn?: boolean;
  /** The padding beside the row, which its chips scroll through. 20, as in screens and sheets. */
  gutter?: number;
}

/**
 *     const { tags } = useMealTags();
 *     <TagChipPicker tags={tags} value={tagId} onChange={setTagId} />
 */
export function TagChipPicker({
  tags,
  value = null,
  onChange,
  multiValue,
  onChangeMulti,
  animateIn = false,
  gutter = 20,
}: TagChipPickerProps) {
  const { t } = useTranslation();
  const scheme = useEffectiveColorScheme();
  const { rowProps, onChosenLayout } = useChosenInView(gutter);

  const choiceOf = (tagId: string | null) => {
    const listId = tagId ?? NO_TAG_ID;
    return multiValue
      ? {
          selected: multiValue.includes(listId),
          onPress: () => onChangeMulti?.(toggled(multiValue, listId)),
        }
      : { selected: value === tagId, onPress: () => onChange?.(tagId) };
  };

  return (
    <ScrollView
      {...rowProps}
      horizontal
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      // The row takes touches only within its bounds, which therefore hold the chips' whole slop.
      style={{ marginVertical: -CHIP_TOUCH_SLOP.top, marginHorizontal: -gutter }}
      contentContainerStyle={{
        gap: 8,
        paddingVertical: CHIP_TOUCH_SLOP.top,
        paddingHorizontal: gutter,
      }}
    >
      <Reveal
        index={0}
        isAnimated={animateIn}
        onLayout={!multiValue && value === null ? onChosenLayout : undefined}
      >
        <Chip
          label={t("mealTags.none")}
          {...choiceOf(null)}
          unselectedClassName="bg-surface border-transparent"
        />
      </Reveal>
      {tags.map((tag, index) => {
        const colors = getTagColorStyle(tag.color, scheme);
        return (
          <Reveal
            key={tag.id}
            index={index + 1}
            isAnimated={animateIn}
            onLayout={!multiValue && value === tag.id ? onChosenLayout : undefined}
          >
            <Chip
              label={tag.name}
              {...choiceOf(tag.id)}
              selectedClassName={`${colors.bg} ${colors.border}`}
              unselectedClassName={`${colors.bg} border-transparent`}
              textClassName={colors.text}
            />
          </Reveal>
        );
      })}
    </ScrollView>
  );
}

function toggled(ids: readonly string[], id: string): string[] {
  return ids.includes(id) ? ids.filter((other) => other !== id) : [...ids, id];
}

interface RevealProps {
  index: number;
  isAnimated: boolean;
  onLayout?: (event: LayoutChangeEvent) => void;
  children: ReactNode;
}

function Reveal({ index, isAnimated, onLayout, children }: RevealProps) {
  const progress = useSharedValue(isAnimated ? 0 : 1);
  const startScale = useSharedValue(0.92);

  useEffect(() => {
    if (!isAnimated) return;
    if (isReduceMotionEnabled()) {
      startScale.value = 1;
      progress.value = withTiming(1, { duration: 150, reduceMotion: ReduceMotion.Never });
    } else {
      progress.value = withDelay(30 * index, withTiming(1, REVEAL), ReduceMotion.Never);
    }
  }, [isAnimated, index, progress, startScale]);

  const style = useAnimatedStyle(() => ({
    opacity: progress.value,
    transform: [{ scale: startScale.value + (1 - startScale.value) * progress.value }],
  }));
  return (
    <AnimatedView onLayout={onLayout} style={style}>
      {children}
    </AnimatedView>
  );
}

/** Grows slightly past the full size and back. */
const REVEAL = {
  duration: 640,
  easing: Easing.bezier(0.23, 1.56, 0.32, 1),
  reduceMotion: ReduceMotion.Never,
};
