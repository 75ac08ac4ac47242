import { useState } from "react";
import { View } from "react-native";
import { DraftBanner } from "@/food/drafts/DraftBanner";
import { DraftPreviewSheet } from "@/food/drafts/DraftPreviewSheet";
import { DraftRow } from "@/food/drafts/DraftRow";
import type { DraftPreview } from "@/food/drafts/draftPreview";
import type { DraftSummary } from "@/food/drafts/summarizeDraft";
import { Button } from "@/ui/Button";
import { showToast } from "@/ui/overlays/ToastHost";

const DRAFT: DraftSummary = {
  id: "porridge",
  kind: "entry",
  targetId: null,
  name: "Porridge",
  kcal: 310,
  protein: 12,
  fat: 6,
  carbs: 50,
  fiber: 8,
  weight: 250,
  ingredientCount: 0,
};

const DISH_DRAFT: DraftSummary = {
  ...DRAFT,
  id: "dish",
  kind: "dish",
  name: "",
  weight: undefined,
  ingredientCount: 3,
};

const RICE = {
  tempId: "rice",
  food_name: "Rice",
  weight: "100",
  kcal_per_100: "350",
  protein_per_100: "7",
  fat_per_100: "1",
  carbs_per_100: "78",
  fiber_per_100: "1",
  macroMode: "per100",
  pieces: "1",
} as const;
const EGG = { ...RICE, tempId: "egg", food_name: "Egg", weight: "50", pieces: "2" };
const LEEK = { ...RICE, tempId: "leek", food_name: "Leek", weight: "" };

const EDITED_DISH: DraftPreview = {
  kind: "dish",
  saved: { name: "Fried rice", tagId: null, ingredients: [RICE, LEEK] },
  draft: {
    name: "Fried rice with eggs and a long name that needs a second line",
    tagId: "deleted",
    ingredients: [{ ...RICE, weight: "150", macroMode: "portion" }, EGG],
  },
};

const PREVIEWS: Record<string, DraftPreview> = {
  "Edited dish": EDITED_DISH,
  "New dish": { ...EDITED_DISH, saved: null },
  "Dish to log": {
    kind: "log-dish",
    saved: {
      logDate: "2026-12-24",
      ingredients: [
        { id: "rice", name: "Rice", weight: "100" },
        { id: "egg", name: "Egg", weight: "50" },
      ],
    },
    draft: { logDate: "2026-12-25", weights: { rice: "120" }, excludedIds: ["egg"] },
  },
  "No change": { kind: "dish", saved: EDITED_DISH.draft, draft: EDITED_DISH.draft },
};

export function DraftSection() {
  const [isOffered, setIsOffered] = useState(true);
  const [preview, setPreview] = useState<DraftPreview | null>(null);
  const end = (message: string) => () => {
    showToast(message);
    setPreview(null);
    setIsOffered(false);
  };
  return (
    <View>
      <View className="-mx-5 -mt-4 mb-3">
        <DraftBanner
          visible={isOffered}
          onPreview={() => setPreview(EDITED_DISH)}
          onRestore={end("Restored")}
          onDiscard={end("Discarded")}
        />
        <DraftBanner
          visible={isOffered}
          variant="warning"
          onPreview={() => setPreview(EDITED_DISH)}
          onRestore={end("Restored")}
          onDiscard={end("Discarded")}
        />
      </View>
      <DraftRow draft={DRAFT} />
      <DraftRow draft={DISH_DRAFT} />
      <View className="flex-row flex-wrap gap-2">
        <Button
          size="md"
          label={isOffered ? "Hide the offer" : "Offer a draft"}
          onPress={() => setIsOffered(!isOffered)}
        />
        {Object.entries(PREVIEWS).map(([label, shown]) => (
          <Button
            key={label}
            size="md"
            variant="secondary"
            label={label}
            onPress={() => setPreview(shown)}
          />
        ))}
      </View>
      <DraftPreviewSheet
        visible={preview !== null}
        preview={preview}
        onClose={() => setPreview(null)}
        canRestore={isOffered}
        onRestore={end("Restored")}
        onDiscard={end("Discarded")}
      />
    </View>
  );
}
