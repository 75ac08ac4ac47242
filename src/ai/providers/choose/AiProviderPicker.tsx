import { router } from "expo-router";
import Check from "lucide-react-native/icons/check";
import Plus from "lucide-react-native/icons/plus";
import { useTranslation } from "react-i18next";
import type { AiProvider } from "@/db/tables/aiProviders";
import { DropdownMenu } from "@/ui/overlays/DropdownMenu";
import { useColors } from "@/ui/theme/theme";
import { AiProviderPill } from "./AiProviderPill";

interface AiProviderPickerProps {
  providers: readonly AiProvider[];
  selectedId: string | null;
  onSelect: (id: string) => void;
}

/** For screens. A sheet has the `AiProviderSheetPicker`. */
export function AiProviderPicker({ providers, selectedId, onSelect }: AiProviderPickerProps) {
  const { t } = useTranslation();
  const { tabTint, sub } = useColors();
  const shown = providers.find((provider) => provider.id === selectedId) ?? providers[0];

  const choices = providers.map((provider) => ({
    id: provider.id,
    label: provider.label,
    // Invisible, it keeps the names in line.
    icon: <Check size={18} color={provider === shown ? tabTint : "transparent"} />,
    selected: provider === shown,
    onPress: () => onSelect(provider.id),
  }));
  const add = {
    label: t("settings.aiProviderNewButton"),
    icon: <Plus size={18} color={sub} />,
    separatorBefore: true,
    onPress: () => router.push("/ai-providers"),
  };

  return (
    <DropdownMenu
      align="left"
      accessibilityLabel={t("aiEstimate.providerSheetTitle")}
      value={shown?.label}
      trigger={<AiProviderPill provider={shown} />}
      items={[...choices, add]}
    />
  );
}
