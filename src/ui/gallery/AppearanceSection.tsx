import { Pressable, View } from "react-native";
import { ACCENT_PRESETS } from "@/ui/theme/palette";
import { useThemeStore } from "@/ui/theme/theme";
import { Button } from "../Button";

export function AppearanceSection() {
  const { theme, setTheme, setAccentColor } = useThemeStore();
  return (
    <View className="gap-3">
      <View className="flex-row gap-2">
        {(["system", "light", "dark"] as const).map((name) => (
          <Button
            key={name}
            size="sm"
            label={name}
            variant={theme === name ? "primary" : "secondary"}
            onPress={() => setTheme(name)}
          />
        ))}
      </View>
      <View className="flex-row gap-2">
        {ACCENT_PRESETS.map(({ hex, swatch }) => (
          <Pressable
            key={swatch}
            accessibilityRole="button"
            accessibilityLabel={swatch}
            onPress={() => setAccentColor(hex)}
            className="h-11 w-11 rounded-full"
            style={{ backgroundColor: swatch }}
          />
        ))}
      </View>
    </View>
  );
}
