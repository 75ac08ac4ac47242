import type { ReactNode } from "react";
import { View } from "react-native";

interface HeaderActionsRowProps {
  children: ReactNode;
  /** Keeps the room of so many buttons where some come and go, so that the title stays in place. */
  roomFor?: number;
}

export function HeaderActionsRow({ children, roomFor = 1 }: HeaderActionsRowProps) {
  return (
    <View
      className="flex-row items-center justify-end gap-2"
      style={{ minWidth: roomFor * BUTTON_WIDTH + (roomFor - 1) * GAP }}
    >
      {children}
    </View>
  );
}

const BUTTON_WIDTH = 44;
const GAP = 8;
