import { useState } from "react";
import { Text } from "react-native";
import type { NotificationEntry } from "@/notifications/center/useNotificationStore";
import { BottomSheet } from "@/ui/overlays/BottomSheet";

interface NotificationDetailSheetProps {
  entry: NotificationEntry | null;
  onClose: () => void;
}

export function NotificationDetailSheet({ entry, onClose }: NotificationDetailSheetProps) {
  // Stays in the sheet while that slides out.
  const [shown, setShown] = useState(entry);
  if (entry && entry !== shown) setShown(entry);
  return (
    <BottomSheet visible={entry !== null} title={shown?.title} onClose={onClose}>
      <Text className="text-[15px] leading-[22px] text-foreground">{shown?.body}</Text>
    </BottomSheet>
  );
}
