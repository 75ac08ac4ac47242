import Pencil from "lucide-react-native/icons/pencil";
import Trash2 from "lucide-react-native/icons/trash-2";
import { useState } from "react";
import { Text, View } from "react-native";
import { FormField } from "@/ui/forms/FormField";
import { ActionsSheet } from "@/ui/overlays/ActionsSheet";
import { AppAlert } from "@/ui/overlays/AppAlert";
import { BottomSheet } from "@/ui/overlays/BottomSheet";
import { CancelableBusyOverlay } from "@/ui/overlays/CancelableBusyOverlay";
import { confirm, confirmWithToggle } from "@/ui/overlays/confirm";
import { showToast } from "@/ui/overlays/ToastHost";
import { useAppAlert } from "@/ui/overlays/useAppAlert";
import { useColors } from "@/ui/theme/theme";
import { Button } from "../Button";

type Open = "short" | "long" | "untitled" | "actions" | "busy" | null;

export function OverlaySection() {
  const colors = useColors();
  const [open, setOpen] = useState<Open>(null);
  const close = () => setOpen(null);
  const { alert, showAlert, clearAlert } = useAppAlert();
  const buttons: [string, () => void][] = [
    ["Short sheet", () => setOpen("short")],
    ["Long sheet", () => setOpen("long")],
    ["Sheet without title", () => setOpen("untitled")],
    ["Actions", () => setOpen("actions")],
    ["Busy", () => setOpen("busy")],
    ["Alert", () => showAlert("The file could not be read.", "Import")],
    ["Toast", () => showToast("Saved to your library")],
    ["Long toast", () => showToast("3 entries were copied to tomorrow, and 2 were there already")],
    ["Confirm", askToDelete],
    ["Confirm with a switch", askWithSwitch],
  ];

  return (
    <View className="flex-row flex-wrap gap-2">
      {buttons.map(([label, onPress]) => (
        <Button key={label} size="md" variant="secondary" label={label} onPress={onPress} />
      ))}

      <BottomSheet visible={open === "short"} title="Meal" onClose={close}>
        <Text className="mb-3 text-foreground">Which meal does this belong to?</Text>
        <FormField label="Name" />
        <View className="mt-4 flex-row gap-2">
          <Button size="md" label="Toast" onPress={() => showToast("Saved to your library")} />
          <Button size="md" label="Confirm" variant="destructive" onPress={askToDelete} />
          <Button
            size="md"
            label="Save"
            onPress={() => {
              close();
              showToast("Saved");
            }}
          />
        </View>
      </BottomSheet>
      <BottomSheet
        visible={open === "long"}
        title="A long sheet with a title that needs two lines"
        headerRight={<Text className="text-tint">Edit</Text>}
        footer={<Button label="Done" onPress={close} />}
        onClose={close}
      >
        {Array.from({ length: 40 }, (_, index) => `Row ${index + 1}`).map((row) => (
          <Text key={row} className="py-2 text-foreground">
            {row}
          </Text>
        ))}
      </BottomSheet>
      <BottomSheet visible={open === "untitled"} onClose={close}>
        <Text className="text-foreground">Nothing but a handle.</Text>
      </BottomSheet>
      <ActionsSheet
        visible={open === "actions"}
        title="Oatmeal"
        onClose={close}
        actions={[
          {
            label: "Edit",
            icon: <Pencil size={20} color={colors.text} />,
            onPress: () => showToast("Edit"),
          },
          {
            label: "Not now",
            icon: <Pencil size={20} color={colors.text} />,
            onPress: () => showToast("Wrong"),
            disabled: true,
          },
          {
            label: "Delete",
            icon: <Trash2 size={20} color={colors.dangerStrong} />,
            onPress: askToDelete,
            destructive: true,
            separatorBefore: true,
          },
        ]}
      />
      <CancelableBusyOverlay
        visible={open === "busy"}
        message="Estimating your meal…"
        onCancel={close}
      />
      <AppAlert {...alert} onClose={clearAlert} />
    </View>
  );
}

async function askToDelete() {
  const confirmed = await confirm({ title: "Delete entry", message: "Remove this entry?" });
  showToast(confirmed ? "Deleted" : "Kept");
}

async function askWithSwitch() {
  const { confirmed, toggled } = await confirmWithToggle({
    title: "Remove plan",
    message: "All its weeks go with it.",
    confirmLabel: "Remove",
    destructive: false,
    toggle: { label: "Also remove planned sessions in intervals.icu", defaultValue: true },
  });
  showToast(`${confirmed ? "Removed" : "Kept"}, ${toggled ? "with" : "without"} sessions`);
}
