import { Text, View } from "react-native";
import { pressShortcut, usePublishedShortcuts } from "@/platform/launcherShortcuts.memory";
import { Button } from "@/ui/Button";
import { HeaderBackButton } from "@/ui/header/HeaderBackButton";
import { ScreenHeader } from "@/ui/header/ScreenHeader";
import { ScreenBody } from "@/ui/screen/ScreenBody";

/** For development: the shortcuts on the app's icon, which a browser doesn't have. */
export function ShortcutsPage() {
  const shortcuts = usePublishedShortcuts();
  return (
    <>
      <ScreenHeader title="Shortcuts" left={<HeaderBackButton />} />
      <ScreenBody>
        <Text className="mb-3 text-muted">A long press on the app's icon offers:</Text>
        <View className="gap-2">
          {shortcuts.map(({ id, title }) => (
            <Button key={id} label={title} variant="secondary" onPress={() => pressShortcut(id)} />
          ))}
        </View>
      </ScreenBody>
    </>
  );
}
