import ChevronRight from "lucide-react-native/icons/chevron-right";
import { useTranslation } from "react-i18next";
import { Pressable, Text, View } from "react-native";
import { useSheetOpening } from "@/ui/overlays/useSheetOpening";
import { useColors } from "@/ui/theme/theme";
import { getTagColorHex } from "@/values/tagColors";
import { useNumberFormats } from "../useNumberFormats";
import { BreakdownCard } from "./BreakdownCard";
import type { TagStat } from "./buildTagStats";
import { ShareRow } from "./ShareRow";
import { TagEntriesSheet } from "./TagEntriesSheet";
import type { useTagStats } from "./useTagStats";

interface TagStatsBreakdownProps {
  stats: ReturnType<typeof useTagStats>;
  start: string;
  end: string;
  /** How many these are. */
  days: number;
}

/** What was eaten under each meal tag; each one leads to its entries. */
export function TagStatsBreakdown({ stats, start, end, days }: TagStatsBreakdownProps) {
  const { t } = useTranslation();
  // Null stands for the entries without a tag as well, so that it doesn't tell whether one is chosen.
  const sheet = useSheetOpening<Pick<TagStat, "id" | "name">>({ id: null, name: "" });
  return (
    <>
      <BreakdownCard
        label={t("stats.breakdownByTag")}
        hint={t("stats.breakdownByTagHint")}
        read={stats}
        isEmpty={stats.totalKcal === 0}
        emptyText={t("stats.trendsNoData")}
        footnote={t("stats.breakdownCoverage", { count: days })}
      >
        <View className="-my-2">
          {stats.tags.map((tag) => (
            <TagRow key={tag.id} tag={tag} onPress={() => sheet.open(tag)} />
          ))}
        </View>
      </BreakdownCard>
      <TagEntriesSheet
        visible={sheet.visible}
        onClose={sheet.close}
        tagId={sheet.subject.id}
        tagName={sheet.subject.name}
        start={start}
        end={end}
      />
    </>
  );
}

function TagRow({ tag, onPress }: { tag: TagStat; onPress: () => void }) {
  const { sub } = useColors();
  const { plain } = useNumberFormats();
  return (
    <Pressable
      accessibilityRole="button"
      onPress={onPress}
      className="-mx-4 px-4 py-2 active:opacity-60"
    >
      <ShareRow
        name={tag.name}
        count={tag.entryCount}
        kcal={tag.kcal}
        share={tag.pct / 100}
        color={getTagColorHex(tag.color)}
      >
        <Text className="min-w-9 text-right text-xs text-muted">{`${plain(tag.pct)}%`}</Text>
        <ChevronRight size={16} color={sub} />
      </ShareRow>
    </Pressable>
  );
}
