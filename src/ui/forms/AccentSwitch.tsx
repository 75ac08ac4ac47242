import { Switch, type SwitchProps } from "react-native";
import { useColors } from "@/ui/theme/theme";

type AccentSwitchProps = Omit<SwitchProps, "trackColor" | "thumbColor"> & {
  accessibilityLabel: string;
};

/** A switch for rows that are laid out by themselves; most rows are a `SwitchRow`. */
export function AccentSwitch(props: AccentSwitchProps) {
  const { tabInactive, tabTint } = useColors();
  return (
    <Switch
      {...props}
      trackColor={{ false: tabInactive, true: tabTint }}
      thumbColor="#ffffff"
      {...BROWSER_COLORS}
      // Its touch target reaches into the row's padding.
      className={`-my-3 h-12 ${props.disabled ? "opacity-50" : ""}`}
    />
  );
}

/** A browser gives the moved thumb a colour of its own. */
const BROWSER_COLORS = { activeThumbColor: "#ffffff" };
