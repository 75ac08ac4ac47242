import { Switch, type SwitchProps, View } from "react-native";
import { useColors } from "@/ui/theme/theme";

type AccentSwitchProps = Omit<SwitchProps, "trackColor" | "thumbColor"> & {
  accessibilityLabel: string;
};

/** A switch for rows that are laid out by themselves; most rows are a `SwitchRow`. */
export function AccentSwitch(props: AccentSwitchProps) {
  const { tabInactive, tabTint } = useColors();
  return (
    // Its touch target reaches into the row's padding.
    <View className="-my-3 h-12 justify-center">
      <Switch
        {...props}
        trackColor={{ false: tabInactive, true: tabTint }}
        thumbColor="#ffffff"
        {...BROWSER_COLORS}
        className={props.disabled ? "h-12 opacity-50" : "h-12"}
      />
    </View>
  );
}

/** A browser gives the moved thumb a colour of its own. */
const BROWSER_COLORS = { activeThumbColor: "#ffffff" };
