import { useState } from "react";
import { useTranslation } from "react-i18next";
import { ActivityIndicator, Pressable, Text, View } from "react-native";
import { ARCHIVE_KEEP_DAYS } from "@/db/tables/entriesArchive";
import { useToday } from "@/diet/day/useToday";
import type { MealTags } from "@/food/tags/useMealTags";
import { Chip } from "@/ui/forms/Chip";
import { TagChipPicker } from "@/ui/forms/TagChipPicker";
import { Card } from "@/ui/lists/Card";
import { Divider } from "@/ui/lists/Divider";
import { memoControl } from "@/ui/memoControl";
import { BottomSheet } from "@/ui/overlays/BottomSheet";
import { useColors } from "@/ui/theme/theme";
import { capitalize } from "@/values/capitalize";
import { dateFormat, fmtLongDate, shiftDay, toLocale } from "@/values/dates";

interface TagProps {
  mealTags: MealTags;
  tagId: string | null;
  onChangeTag: (tagId: string | null) => void;
}

interface DateProps {
  date: string;
  onChangeDate: (date: string) => void;
  /** How many days before today can be chosen. */
  daysBack?: number;
}

type MealDateCardProps = Partial<TagProps & DateProps>;

/**
 * The meal and the day of an entry; either of them can be left out:
 *
 *     const mealTags = useMealTags();
 *     <MealDateCard
 *       date={date}
 *       onChangeDate={setDate}
 *       mealTags={mealTags}
 *       tagId={tagId}
 *       onChangeTag={setTagId}
 *     />
 */
export const MealDateCard = memoControl(function MealDateCard({
  date,
  onChangeDate,
  daysBack,
  mealTags,
  tagId = null,
  onChangeTag,
}: MealDateCardProps) {
  const hasDate = date !== undefined && onChangeDate !== undefined;
  const hasTags =
    mealTags !== undefined &&
    onChangeTag !== undefined &&
    (mealTags.tags.length > 0 || mealTags.loading || mealTags.error);
  if (!hasDate && !hasTags) return null;
  return (
    <Card>
      {hasDate && <DateRow date={date} onChangeDate={onChangeDate} daysBack={daysBack} />}
      {hasDate && hasTags && <Divider className="my-3" />}
      {hasTags && <TagRow mealTags={mealTags} tagId={tagId} onChangeTag={onChangeTag} />}
    </Card>
  );
});

/** Without tags it is drawn only while they load, or after that failed. */
function TagRow({ mealTags, tagId, onChangeTag }: TagProps) {
  const { tags, loading, retry } = mealTags;
  const { tabTint } = useColors();
  // Tags that are there at once don't come one after another.
  const [animateIn] = useState(loading);
  if (tags.length > 0) {
    return (
      <TagChipPicker
        tags={tags}
        value={tagId}
        onChange={onChangeTag}
        animateIn={animateIn}
        gutter={CARD_PADDING}
      />
    );
  }
  return (
    <View>
      {/* Keeps the card as high as it will be. */}
      <View aria-hidden pointerEvents="none" className="opacity-0">
        <TagChipPicker tags={[]} gutter={CARD_PADDING} />
      </View>
      <View className="absolute inset-0 items-center justify-center">
        {loading ? (
          <ActivityIndicator size="small" color={tabTint} />
        ) : (
          <TagsFailed onRetry={retry} />
        )}
      </View>
    </View>
  );
}

const CARD_PADDING = 16;

function TagsFailed({ onRetry }: { onRetry: () => void }) {
  const { t } = useTranslation();
  return (
    <Pressable
      accessibilityRole="button"
      onPress={onRetry}
      hitSlop={8}
      className="flex-row flex-wrap justify-center gap-x-2"
    >
      <Text className="text-[13px] text-muted">{t("mealTags.loadError")}</Text>
      <Text className="text-[13px] font-semibold text-tint">{t("mealTags.retry")}</Text>
    </Pressable>
  );
}

function DateRow({ date, onChangeDate, daysBack = ARCHIVE_KEEP_DAYS }: DateProps) {
  const { t } = useTranslation();
  const nameDay = useDayNames();
  const [isChoosing, setIsChoosing] = useState(false);
  const caption = t("addEntry.mealAndDate");
  return (
    <View className="flex-row flex-wrap items-center justify-between gap-2">
      <Text aria-hidden className="text-[13px] text-muted">
        {caption}
      </Text>
      <Chip
        label={nameDay(date)}
        accessibilityLabel={`${caption}: ${nameDay(date)}`}
        selected={false}
        unselectedClassName="border-tint bg-tint/10"
        textClassName="text-tint"
        onPress={() => setIsChoosing(true)}
      />
      <BottomSheet
        visible={isChoosing}
        title={t("addEntry.selectDate")}
        onClose={() => setIsChoosing(false)}
      >
        <DayList
          date={date}
          daysBack={daysBack}
          onChoose={(chosen) => {
            setIsChoosing(false);
            onChangeDate(chosen);
          }}
        />
      </BottomSheet>
    </View>
  );
}

interface DayListProps {
  date: string;
  daysBack: number;
  onChoose: (date: string) => void;
}

function DayList({ date, daysBack, onChoose }: DayListProps) {
  const nameDay = useDayNames();
  const today = useToday();
  const days = Array.from({ length: daysBack + 1 }, (_, back) => shiftDay(today, -back));
  return (
    <View className="gap-2">
      {days.map((day) => {
        const isShown = day === date;
        return (
          <Pressable
            key={day}
            role="button"
            aria-selected={isShown}
            onPress={() => onChoose(day)}
            className={`min-h-12 justify-center rounded-control border px-4 py-2 active:opacity-60 ${isShown ? "border-tint bg-tint/10" : "border-input-border bg-input-bg"}`}
          >
            <Text
              className={`text-[15px] leading-5 ${isShown ? "font-semibold text-tint" : "text-foreground"}`}
            >
              {nameDay(day)}
            </Text>
          </Pressable>
        );
      })}
    </View>
  );
}

const fmtWeekday = dateFormat({ weekday: "long" });

/** Such as "Today, December 25". */
function useDayNames(): (date: string) => string {
  const { t, i18n } = useTranslation();
  const today = useToday();
  const locale = toLocale(i18n.language);
  const near: Record<string, string> = {
    [today]: t("dayChipPicker.today"),
    [shiftDay(today, -1)]: t("dayChipPicker.yesterday"),
  };
  return (date) =>
    `${near[date] ?? capitalize(fmtWeekday(date, locale), locale)}, ${fmtLongDate(date, locale)}`;
}
