import { useTranslation } from "react-i18next";
import { View } from "react-native";
import { GESTURE_ACTIONS, type GestureAction } from "@/records/gestureActions";
import { isScreenBuilt } from "@/shell/isScreenBuilt";
import { ChoiceCard } from "@/ui/forms/ChoiceCard";
import { BottomSheet } from "@/ui/overlays/BottomSheet";

interface GestureActionSheetProps {
  visible: boolean;
  title: string;
  value: string;
  onSelect: (key: string) => void;
  onClose: () => void;
}

export function GestureActionSheet({
  visible,
  title,
  value,
  onSelect,
  onClose,
}: GestureActionSheetProps) {
  const { t } = useTranslation();
  return (
    <BottomSheet visible={visible} title={title} onClose={onClose}>
      <View role="radiogroup" className="gap-2">
        {GESTURE_ACTIONS.filter(leadsSomewhere).map(({ key, labelKey }) => (
          <ChoiceCard
            key={key}
            label={t(labelKey)}
            selected={key === value}
            onPress={() => {
              onSelect(key);
              onClose();
            }}
          />
        ))}
      </View>
    </BottomSheet>
  );
}

function leadsSomewhere({ route }: GestureAction): boolean {
  const [path = ""] = route?.("").split("?") ?? [];
  return isScreenBuilt(path);
}
