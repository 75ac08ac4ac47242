import { useState } from "react";
import { useTranslation } from "react-i18next";
import type { DataCategory } from "@/records/dataCategories";
import { Button } from "@/ui/Button";
import { SwitchRow } from "@/ui/forms/SwitchRow";
import { RowGroup } from "@/ui/lists/RowGroup";
import { BottomSheet } from "@/ui/overlays/BottomSheet";
import { startingAfresh } from "@/ui/overlays/startingAfresh";

interface BackupCategoryModalProps {
  visible: boolean;
  title: string;
  /** The rows, in this order. */
  categories: readonly DataCategory[];
  /** All of them without it. */
  initialSelected?: readonly DataCategory[];
  confirmLabel: string;
  /** Closing the sheet is left to it. */
  onConfirm: (categories: DataCategory[]) => void;
  onClose: () => void;
}

/** Lets the user choose parts of the data. */
export const BackupCategoryModal = startingAfresh(function BackupCategoryModal({
  visible,
  title,
  categories,
  initialSelected = categories,
  confirmLabel,
  onConfirm,
  onClose,
}: BackupCategoryModalProps) {
  const { t } = useTranslation();
  const [chosen, setChosen] = useState<readonly DataCategory[]>(initialSelected);
  const toggle = (category: DataCategory) =>
    setChosen((last) =>
      last.includes(category) ? last.filter((other) => other !== category) : [...last, category],
    );
  return (
    <BottomSheet
      visible={visible}
      title={title}
      onClose={onClose}
      footer={
        <Button
          label={confirmLabel}
          disabled={chosen.length === 0}
          // A slow phone may get to a second tap only when the sheet is on its way out.
          onPress={() => visible && onConfirm([...chosen])}
        />
      }
    >
      <RowGroup>
        {categories.map((category) => (
          <SwitchRow
            key={category}
            title={t(`settings.category.${category}`)}
            subtitle={t(`settings.category.${category}Subtitle`)}
            value={chosen.includes(category)}
            onValueChange={() => toggle(category)}
          />
        ))}
      </RowGroup>
    </BottomSheet>
  );
});
