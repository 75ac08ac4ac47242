import { useState } from "react";
import { View } from "react-native";
import { FormActionBar } from "@/ui/forms/FormActionBar";
import { FormField } from "@/ui/forms/FormField";
import { SwitchRow } from "@/ui/forms/SwitchRow";
import { useSaveGuard } from "@/ui/forms/useSaveGuard";
import { BottomSheet } from "@/ui/overlays/BottomSheet";
import { useSheetOpening } from "@/ui/overlays/useSheetOpening";
import { Button } from "../Button";

/** Forms that save so slowly that one can watch them. */
export function SavingSection() {
  const { opening, visible, open, close } = useSheetOpening(null);
  return (
    <View className="items-start">
      <Button size="md" variant="secondary" label="Slow form" onPress={() => open(null)} />
      <SlowFormSheet key={opening} visible={visible} onClose={close} />
    </View>
  );
}

function SlowFormSheet({ visible, onClose }: { visible: boolean; onClose: () => void }) {
  const [fails, setFails] = useState(false);
  const { save, isSaving } = useSaveGuard(async () => {
    await saveSlowly();
    if (fails) throw new Error("The disk is full");
    return onClose;
  });
  return (
    <BottomSheet
      visible={visible}
      title="Slow form"
      onClose={onClose}
      saving={isSaving}
      footer={
        <FormActionBar mainLabel="Save" onMain={save} mainLoading={isSaving} onBack={onClose} />
      }
    >
      <FormField label="Name" />
      <SwitchRow className="py-4" title="Fail" value={fails} onValueChange={setFails} />
    </BottomSheet>
  );
}

export function saveSlowly(): Promise<void> {
  return new Promise((resolve) => setTimeout(resolve, 1500));
}
