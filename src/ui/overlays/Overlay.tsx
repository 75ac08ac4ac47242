import type { ReactNode } from "react";
import { Modal, View } from "react-native";
import { GestureHandlerRootView } from "react-native-gesture-handler";
import { useThemeVars } from "@/ui/theme/theme";

export interface OverlayProps {
  /** The system's back action. */
  onRequestClose: () => void;
  onShow?: () => void;
  testID?: string;
  children: ReactNode;
}

/**
 * A transparent layer over the whole window, above every layer that was opened before it. Mount a
 * new one for each opening: a browser stacks them in the order in which they were created.
 */
export function Overlay({ children, ...modalProps }: OverlayProps) {
  const themeVars = useThemeVars();
  return (
    <Modal transparent statusBarTranslucent navigationBarTranslucent {...modalProps}>
      <GestureHandlerRootView style={{ flex: 1 }}>
        {/* In a browser it takes the focus at first, unseen, before any control inside. */}
        <View tabIndex={-1} className="flex-1 outline-none" style={themeVars}>
          {children}
        </View>
      </GestureHandlerRootView>
    </Modal>
  );
}
