import { useState } from "react";
import { View } from "react-native";
import { FormField } from "@/ui/forms/FormField";
import { FormSheet } from "@/ui/forms/FormSheet";
import { SwitchRow } from "@/ui/forms/SwitchRow";
import { useSaveGuard } from "@/ui/forms/useSaveGuard";
import { startingAfresh } from "@/ui/overlays/startingAfresh";
import { Button } from "../Button";

/** Forms that save so slowly that one can watch them. */
export function SavingSection() {
  const [isOpen, setIsOpen] = useState(false);
  return (
    <View className="items-start">
      <Button size="md" variant="secondary" label="Slow form" onPress={() => setIsOpen(true)} />
      <SlowFormSheet visible={isOpen} onClose={() => setIsOpen(false)} />
    </View>
  );
}

interface SlowFormSheetProps {
  visible: boolean;
  onClose: () => void;
}

const SlowFormSheet = startingAfresh(function SlowFormSheet({
  visible,
  onClose,
}: SlowFormSheetProps) {
  const [fails, setFails] = useState(false);
  const { save, isSaving } = useSaveGuard(async () => {
    await saveSlowly();
    if (fails) throw new Error("The disk is full");
    return onClose;
  });
  return (
    <FormSheet
      visible={visible}
      title="Slow form"
      onClose={onClose}
      onSave={save}
      isSaving={isSaving}
    >
      <FormField label="Name" />
      <SwitchRow className="py-4" title="Fail" value={fails} onValueChange={setFails} />
    </FormSheet>
  );
});

export function saveSlowly(): Promise<void> {
  return new Promise((resolve) => setTimeout(resolve, 1500));
}
