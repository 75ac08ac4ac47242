import { useTranslation } from "react-i18next";
import { View } from "react-native";
import { Badge } from "@/ui/lists/Badge";
import { MutedText } from "@/ui/MutedText";
import { BottomSheet } from "@/ui/overlays/BottomSheet";
import { mixHex } from "@/ui/theme/palette";
import { useColors } from "@/ui/theme/theme";
import { useHeld } from "@/ui/useHeld";

export interface ModeInfoItem {
  key: string;
  /** #rrggbb. */
  color: string;
  title: string;
  body: string;
}

interface ModeInfoSheetProps {
  visible: boolean;
  items: readonly ModeInfoItem[];
  title?: string;
  onClose: () => void;
}

/** Explains what changes the day's targets. */
export function ModeInfoSheet({ visible, title, onClose, ...props }: ModeInfoSheetProps) {
  const { t } = useTranslation();
  const { card } = useColors();
  const items = useHeld(props.items, !visible);
  return (
    <BottomSheet visible={visible} title={title ?? t("modeInfo.title")} onClose={onClose}>
      {items.map(({ key, color, title, body }) => (
        <View key={key} className="mb-4 items-start gap-1.5">
          <Badge size="large" label={title} textColor={color} bgColor={mixHex(color, card, 0.18)} />
          <MutedText size="small">{body}</MutedText>
        </View>
      ))}
    </BottomSheet>
  );
}
