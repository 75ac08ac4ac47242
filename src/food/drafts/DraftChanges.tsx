import type { ParseKeys } from "i18next";
import { useMemo } from "react";
import { useTranslation } from "react-i18next";
import { Text, View } from "react-native";
import { useMealTags } from "@/food/tags/useMealTags";
import { localNumber } from "@/i18n/localNumber";
import { SectionHeader } from "@/ui/lists/SectionHeader";
import { useColors } from "@/ui/theme/theme";
import { UNKNOWN } from "@/values/numbers";
import { DiffRow } from "./DiffRow";
import {
  type DraftField,
  type DraftFieldChange,
  type DraftIngredientChange,
  diffDraft,
} from "./diffDrafts";
import type { DraftPreview } from "./draftPreview";

interface DraftChangesProps {
  preview: DraftPreview;
  subtitle?: string;
}

export function DraftChanges({ preview, subtitle }: DraftChangesProps) {
  const { t } = useTranslation();
  const { success, danger, warning } = useColors();
  const { fields, ingredients, excluded, hasChanges } = useMemo(
    () => diffDraft(preview),
    [preview],
  );
  const isNew = preview.saved === null;
  const fieldLine = useFieldLine(isNew);
  const markers = {
    added: { sign: "+", color: success },
    removed: { sign: "−", color: danger },
    changed: { sign: "~", color: warning },
  };
  if (!hasChanges) return <Text className="text-muted">{t("drafts.preview.noChanges")}</Text>;
  return (
    <View className="gap-4">
      {subtitle ? <Text className="text-xl font-bold text-foreground">{subtitle}</Text> : null}
      {fields.length > 0 && (
        <View className="gap-1.5">
          {fields.map((change) => (
            <DiffRow key={change.field} text={fieldLine(change)} />
          ))}
        </View>
      )}
      {ingredients.length > 0 && (
        <View className="gap-1.5">
          <SectionHeader label={t("drafts.preview.ingredients")} uppercase className="" />
          {ingredients.map((ingredient, index) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: two ingredients may have one name.
            <View key={index} className="gap-0.5">
              <DiffRow
                text={ingredientLine(ingredient)}
                marker={isNew ? undefined : markers[ingredient.kind]}
              />
              {ingredient.changes.map((change) => (
                <DiffRow key={change.field} small text={fieldLine(change)} />
              ))}
            </View>
          ))}
        </View>
      )}
      {excluded.length > 0 && (
        <View className="gap-1.5">
          <SectionHeader label={t("drafts.preview.excluded")} uppercase className="" />
          {excluded.map((name, index) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: two ingredients may have one name.
            <DiffRow key={index} text={name} marker={markers.removed} />
          ))}
        </View>
      )}
    </View>
  );
}

function ingredientLine({ kind, name, weight, pieces }: DraftIngredientChange): string {
  if (kind === "changed") return name;
  const count = pieces && pieces !== "1" ? ` × ${pieces}` : "";
  return `${name} · ${localNumber(weight.trim() || UNKNOWN)} g${count}`;
}

const LABELS = {
  name: "drafts.preview.name",
  tagId: "drafts.preview.tag",
  entryDate: "addEntry.date",
  food: "addEntry.foodName",
  weight: "addEntry.weightG",
  kcal: "addEntry.calories",
  protein: "addEntry.proteinG",
  fat: "addEntry.fatG",
  carbs: "addEntry.carbsG",
  fiber: "addEntry.fiberG",
  mode: "drafts.preview.mode",
  pieces: "addEntry.pieces",
} as const satisfies Record<DraftField, ParseKeys>;

/** Gives the text of a change; a new record has no old values to show. */
function useFieldLine(isNewRecord: boolean): (change: DraftFieldChange) => string {
  const { t } = useTranslation();
  const { tags } = useMealTags();
  const shown = (field: DraftField, value: string | null) => {
    if (field === "mode")
      return t(value === "portion" ? "drafts.preview.modePortion" : "drafts.preview.modePer100");
    if (field === "tagId") {
      if (!value) return t("drafts.preview.noTag");
      return tags.find(({ id }) => id === value)?.name ?? UNKNOWN;
    }
    if (!value?.trim()) return UNKNOWN;
    return field === "name" || field === "food" ? value : localNumber(value);
  };
  return ({ field, before, after }) => {
    const old = isNewRecord ? "" : `${shown(field, before)} → `;
    return `${t(LABELS[field])}: ${old}${shown(field, after)}`;
  };
}
