import { useTranslation } from "react-i18next";
import { View } from "react-native";
import { GESTURE_ACTIONS } from "@/records/gestureActions";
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
        {GESTURE_ACTIONS.map(({ key, labelKey }) => (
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
