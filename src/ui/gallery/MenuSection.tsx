import Star from "lucide-react-native/icons/star";
import Trash2 from "lucide-react-native/icons/trash-2";
import { useState } from "react";
import { View } from "react-native";
import { useNetworkActivityStore } from "@/platform/network/networkActivity";
import { HeaderActionsRow } from "@/ui/header/HeaderActionsRow";
import { HeaderAddButton } from "@/ui/header/HeaderAddButton";
import { HeaderMenu } from "@/ui/header/HeaderMenu";
import { useHeaderActions } from "@/ui/header/headerActions";
import { ScreenHeader } from "@/ui/header/ScreenHeader";
import { ShareLinkButton } from "@/ui/header/ShareLinkButton";
import { DropdownMenu } from "@/ui/overlays/DropdownMenu";
import type { MenuItem } from "@/ui/overlays/DropdownMenuHost";
import { showToast } from "@/ui/overlays/ToastHost";
import { useColors } from "@/ui/theme/theme";
import { Button } from "../Button";

export function MenuSection() {
  const colors = useColors();
  const [isOffering, setIsOffering] = useState(false);
  useHeaderActions(isOffering ? OFFER : {});

  const items: MenuItem[] = [
    {
      label: "Short",
      icon: <Star size={18} color={colors.sub} />,
      badge: true,
      onPress: () => showToast("Short"),
    },
    {
      label: "A label so long that it does not fit in one line of a narrow phone",
      icon: <Star size={18} color={colors.sub} />,
      onPress: () => showToast("Long"),
    },
    {
      label: "Delete",
      icon: <Trash2 size={18} color={colors.dangerStrong} />,
      destructive: true,
      separatorBefore: true,
      onPress: () => showToast("Delete"),
    },
  ];

  return (
    <View className="gap-3">
      <View className="flex-row items-center justify-between">
        <DropdownMenu items={items} align="left" accessibilityLabel="Left menu" />
        <DropdownMenu items={items.slice(0, 1)} align="left" accessibilityLabel="Narrow menu" />
        <DropdownMenu items={items} disabled accessibilityLabel="Disabled menu" />
        <DropdownMenu items={items} showDot accessibilityLabel="Right menu" />
      </View>
      <View className="flex-row flex-wrap gap-2">
        <Button
          size="md"
          variant="secondary"
          label={isOffering ? "Offer no header actions" : "Offer header actions"}
          onPress={() => setIsOffering(!isOffering)}
        />
        <Button size="md" variant="secondary" label="Talk to a server" onPress={pretendRequest} />
      </View>
      <ScreenHeader
        title="A title that is far too long for a header"
        titleIcon={<Star size={18} color={colors.tabTint} />}
        tintColor={colors.quickAddBg}
        right={
          <HeaderActionsRow>
            <ShareLinkButton accessibilityLabel="Share slowly" onShare={shareSlowly} />
            <HeaderAddButton accessibilityLabel="Add food" />
            <HeaderMenu hideSettings extraItems={items} showDot />
          </HeaderActionsRow>
        }
      />
    </View>
  );
}

const OFFER = {
  onAdd: () => showToast("Add"),
  onRemoveAll: () => showToast("Remove all"),
  onUpdateSystemFoods: () => showToast("Update foods"),
};

function pretendRequest() {
  const { begin, end } = useNetworkActivityStore.getState();
  begin();
  setTimeout(end, 1500);
}

function shareSlowly(): Promise<void> {
  return new Promise((resolve) => setTimeout(resolve, 3000));
}
