import { type ReactNode, useState } from "react";
import { Modal, View } from "react-native";
import { GestureHandlerRootView } from "react-native-gesture-handler";
import { useThemeVars } from "@/ui/theme/theme";

interface OverlayProps {
  visible: boolean;
  animation?: "none" | "fade";
  /** The system's back action. */
  onRequestClose: () => void;
  onShow?: () => void;
  testID?: string;
  children: ReactNode;
}

/** A transparent layer over the whole window, above every layer that was opened before it. */
export function Overlay({
  visible,
  animation = "none",
  onRequestClose,
  onShow,
  testID,
  children,
}: OverlayProps) {
  const themeVars = useThemeVars();
  const openings = useOpenings(visible);
  if (openings === 0) return null;

  return (
    <Modal
      // A browser stacks the layers in the order in which they were created, not shown.
      key={openings}
      visible={visible}
      transparent
      statusBarTranslucent
      navigationBarTranslucent
      animationType={animation}
      onRequestClose={onRequestClose}
      onShow={onShow}
      testID={testID}
    >
      <GestureHandlerRootView style={{ flex: 1 }}>
        {/* In a browser it takes the focus at first, unseen, before any control inside. */}
        <View tabIndex={-1} className="flex-1 outline-none" style={themeVars}>
          {children}
        </View>
      </GestureHandlerRootView>
    </Modal>
  );
}

/** How often `visible` has turned true so far. */
function useOpenings(visible: boolean): number {
  const [state, setState] = useState({ visible, openings: visible ? 1 : 0 });
  if (state.visible === visible) return state.openings;
  const openings = state.openings + (visible ? 1 : 0);
  setState({ visible, openings });
  return openings;
}
