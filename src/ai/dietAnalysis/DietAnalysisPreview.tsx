/*
 * Draws each section of the snapshot as a translated heading above a card with the unchanged text.
 * A body is first split into tables and the text between them, so that tables can scroll sideways
 * while other text wraps.
 */
import type { ParseKeys } from "i18next";
import { useTranslation } from "react-i18next";
import { ScrollView, Text, View } from "react-native";
import { Card } from "@/ui/lists/Card";
import { SectionHeader } from "@/ui/lists/SectionHeader";
import type { SnapshotSection } from "./splitSnapshotSections";

/**
 * The patterns must match the snapshot's headings in full. A heading that matches none is shown as
 * it is, so a renamed section merely loses its translation.
 */
const TITLE_KEYS: [RegExp, ParseKeys][] = [
  [/^Fenmora diet snapshot$/, "dietAnalysis.sectionSummary"],
  [/^Instructions$/, "dietAnalysis.sectionInstructions"],
  [/^User question$/, "dietAnalysis.sectionQuestion"],
  [/^Profile$/, "dietAnalysis.sectionProfile"],
  [/^Days$/, "dietAnalysis.sectionDays"],
  [/^Activities$/, "dietAnalysis.sectionActivities"],
  [/^Weight$/, "dietAnalysis.sectionWeight"],
  [/^Tags \(kcal per tag, logged days\)$/, "dietAnalysis.sectionTags"],
  [/^Top foods \(\d+ days\)$/, "dietAnalysis.sectionFoods"],
];

/** The text that an AI gets, part by part and word for word. */
export function DietAnalysisPreview({ sections }: { sections: readonly SnapshotSection[] }) {
  const { t } = useTranslation();
  return (
    <View className="gap-3">
      {sections.map(({ title, body }) => {
        const [, key] = TITLE_KEYS.find(([pattern]) => pattern.test(title)) ?? [];
        return (
          <View key={title}>
            <SectionHeader label={key ? t(key) : title} />
            <Card padding="sm">
              {splitTables(body).map((part, index) => (
                // biome-ignore lint/suspicious/noArrayIndexKey: the parts are drawn anew together
                <Part key={index} text={part} />
              ))}
            </Card>
          </View>
        );
      })}
    </View>
  );
}

/** The lines of a table stay whole, so that it keeps its columns. */
function Part({ text }: { text: string }) {
  const content = (
    <Text
      selectable
      className="text-xs leading-[17px] text-foreground"
      style={{ fontFamily: "monospace" }}
    >
      {text}
    </Text>
  );
  // splitTables never mixes tables with other text, so the first character tells the two apart.
  if (!text.startsWith("|")) return content;
  return (
    <ScrollView horizontal showsHorizontalScrollIndicator={false}>
      {content}
    </ScrollView>
  );
}

/** Tables and what stands between them. */
function splitTables(body: string): string[] {
  // Takes runs of lines that begin with "|" and runs that don't: "Intro\n| a |\n| b |\nEnd" gives
  // "Intro", "| a |\n| b |" and "End". One closing newline is cut from each part, and a part left
  // empty, such as a single blank line between tables, is dropped.
  const parts = body.match(/(^\|.*\n?)+|(^(?!\|).*\n?)+/gm) ?? [];
  return parts.map((part) => part.replace(/\n$/, "")).filter(Boolean);
}
