import Camera from "lucide-react-native/icons/camera";
import { useTranslation } from "react-i18next";
import { Text, View } from "react-native";
import { Button } from "@/ui/Button";
import { BottomSheet } from "@/ui/overlays/BottomSheet";
import { useColors } from "@/ui/theme/theme";
import { useLastGiven } from "@/ui/useLastGiven";
import type { BarcodeScan } from "./useBarcodeScan";

/** What to do about a code that gave no food. */
export function ScanResultSheet({ scan }: { scan: BarcodeScan }) {
  const { phase, code, retry, scanAgain, leave } = scan;
  const { t } = useTranslation();
  const { tabTint } = useColors();
  const failure = phase === "not-found" || phase === "error" ? phase : null;
  const isError = useLastGiven(failure) === "error";
  return (
    <BottomSheet visible={failure !== null} onClose={scanAgain}>
      <View className="gap-3">
        <Text
          accessibilityRole="alert"
          accessibilityLiveRegion="polite"
          className="mb-1 text-center text-[15px] font-semibold leading-[22px] text-foreground"
        >
          {t(isError ? "foodLookup.barcodeNetworkError" : "foodLookup.barcodeNotFound")}
        </Text>
        {isError && <Button label={t("foodLookup.retry")} onPress={retry} />}
        <Button
          variant="secondary"
          label={t("foodLookup.enterManually")}
          icon={<Text className="text-[11px] text-muted">({code})</Text>}
          iconPosition="right"
          onPress={() => leave({ type: "manual", barcode: code })}
        />
        <Button
          variant="secondary"
          label={t("foodLookup.photoOfLabel")}
          icon={<Camera size={18} color={tabTint} />}
          onPress={() => leave({ type: "label", barcode: code })}
        />
        <Button variant="ghost" label={t("foodLookup.scanAgain")} onPress={scanAgain} />
      </View>
    </BottomSheet>
  );
}
