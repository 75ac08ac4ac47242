import { Text } from "react-native";
import type { NotificationEntry } from "@/notifications/center/useNotificationStore";
import { BottomSheet } from "@/ui/overlays/BottomSheet";
import { useLastGiven } from "@/ui/useLastGiven";

interface NotificationDetailSheetProps {
  entry: NotificationEntry | null;
  onClose: () => void;
}

export function NotificationDetailSheet({ entry, onClose }: NotificationDetailSheetProps) {
  const shown = useLastGiven(entry);
  return (
    <BottomSheet visible={entry !== null} title={shown?.title} onClose={onClose}>
      <Text className="text-[15px] leading-[22px] text-foreground">{shown?.body}</Text>
    </BottomSheet>
  );
}
