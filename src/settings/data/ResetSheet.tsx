import { useEffect } from "react";
import { useTranslation } from "react-i18next";
import { ActivityIndicator, Pressable, Text, View } from "react-native";
import { RowGroup } from "@/ui/lists/RowGroup";
import { MutedText } from "@/ui/MutedText";
import { BottomSheet } from "@/ui/overlays/BottomSheet";
import { useColors } from "@/ui/theme/theme";
import type { ResetScope } from "./resetData";
import { RESET_SCOPE_KEYS, useResetActions } from "./useResetActions";

interface ResetSheetProps {
  visible: boolean;
  /** Always the same function. */
  onClose: () => void;
}

const PARTS: readonly ResetScope[] = ["hints", "profile", "log", "dishes", "events", "settings"];

/** Offers to erase parts of what this device holds, or all of it. */
export function ResetSheet({ visible, onClose }: ResetSheetProps) {
  const { t } = useTranslation();
  const { tabTint } = useColors();
  const { run, isResetting } = useResetActions(onClose);
  // Left open, it would open by itself at the next visit of its screen.
  useEffect(() => onClose, [onClose]);
  return (
    <BottomSheet
      visible={visible}
      title={t("settings.resetSheetTitle")}
      onClose={onClose}
      saving={isResetting}
      headerRight={isResetting && <ActivityIndicator size="small" color={tabTint} />}
    >
      <View className="gap-4">
        <MutedText>{t("settings.resetSheetIntro")}</MutedText>
        <RowGroup>
          {PARTS.map((scope) => (
            <ResetRow key={scope} scope={scope} onPress={() => run(scope)} />
          ))}
        </RowGroup>
        <RowGroup>
          <ResetRow scope="app" onPress={() => run("app")} />
        </RowGroup>
      </View>
    </BottomSheet>
  );
}

function ResetRow({ scope, onPress }: { scope: ResetScope; onPress: () => void }) {
  const { t } = useTranslation();
  const key = RESET_SCOPE_KEYS[scope];
  return (
    <Pressable
      accessibilityRole="button"
      onPress={onPress}
      className="min-h-12 p-4 active:opacity-70"
    >
      <Text className="text-[15px] font-semibold leading-5 text-danger-strong">{t(key)}</Text>
      <Text className="mt-0.5 text-xs text-muted">{t(`${key}Subtitle`)}</Text>
    </Pressable>
  );
}
