import { router } from "expo-router";
import Check from "lucide-react-native/icons/check";
import Plus from "lucide-react-native/icons/plus";
import { useState } from "react";
import { useTranslation } from "react-i18next";
import { Pressable } from "react-native";
import type { AiProvider } from "@/db/tables/aiProviders";
import { ActionsSheet } from "@/ui/overlays/ActionsSheet";
import { useColors } from "@/ui/theme/theme";
import { AiProviderPill } from "./AiProviderPill";

interface AiProviderSheetPickerProps {
  providers: readonly AiProvider[];
  selected: AiProvider | null;
  onSelect: (id: string) => void;
  disabled?: boolean;
  /** Lets the sheet around it close before the screen for new providers opens. */
  beforeNavigate?: () => void;
}

/** For sheets. A screen has the `AiProviderPicker`. */
export function AiProviderSheetPicker({
  providers,
  selected,
  onSelect,
  disabled,
  beforeNavigate,
}: AiProviderSheetPickerProps) {
  const { t } = useTranslation();
  const { tabTint, text } = useColors();
  const [isOpen, setIsOpen] = useState(false);

  const choices = providers.map((provider) => ({
    id: provider.id,
    label: provider.label,
    icon: provider.id === selected?.id ? <Check size={20} color={tabTint} /> : null,
    selected: provider.id === selected?.id,
    onPress: () => onSelect(provider.id),
  }));
  const add = {
    label: t("settings.aiProviderNewButton"),
    icon: <Plus size={20} color={text} />,
    separatorBefore: true,
    onPress: () => {
      beforeNavigate?.();
      router.push("/ai-providers");
    },
  };

  return (
    <>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={t("aiEstimate.providerSheetTitle")}
        accessibilityValue={{ text: selected?.label }}
        hitSlop={8}
        disabled={disabled}
        onPress={() => setIsOpen(true)}
        className={`max-w-full shrink ${disabled ? "opacity-50" : ""}`}
      >
        <AiProviderPill provider={selected} />
      </Pressable>
      <ActionsSheet
        visible={isOpen}
        title={t("aiEstimate.providerSheetTitle")}
        actions={[...choices, add]}
        onClose={() => setIsOpen(false)}
      />
    </>
  );
}
