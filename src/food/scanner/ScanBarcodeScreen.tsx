import { StatusBar } from "expo-status-bar";
import X from "lucide-react-native/icons/x";
import { useEffect } from "react";
import { useTranslation } from "react-i18next";
import { AccessibilityInfo, ActivityIndicator, Pressable, Text, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { barcodeCamera } from "@/platform/camera/barcodeCamera";
import { links } from "@/platform/links";
import { Button } from "@/ui/Button";
import { ScreenBody } from "@/ui/screen/ScreenBody";
import { useRouteParams } from "@/ui/screen/useRouteParams";
import { useColors } from "@/ui/theme/theme";
import { useStableCallback } from "@/ui/useStableCallback";
import { ScanResultSheet } from "./ScanResultSheet";
import { TypedCodeField } from "./TypedCodeField";
import { type BarcodeScan, useBarcodeScan } from "./useBarcodeScan";
import { useCameraAccess } from "./useCameraAccess";

/** Finds a product by its barcode for the form that opened the screen. */
export function ScanBarcodeScreen() {
  const scan = useBarcodeScan({ codeOnly: useRouteParams().codeOnly === "1" });
  const [access, askForAccess] = useCameraAccess();
  return (
    <View className="flex-1">
      {access === undefined ? (
        <Waiting />
      ) : access && !access.isGranted ? (
        <NoAccess scan={scan} onAsk={access.canAsk ? askForAccess : undefined} />
      ) : (
        <Viewfinder scan={scan} hasCamera={access !== null} />
      )}
      {scan.phase === "looking-up" && <LookingUp />}
      <ScanResultSheet scan={scan} />
    </View>
  );
}

function LookingUp() {
  const { t } = useTranslation();
  // Who doesn't see the picture would go on searching for the code.
  useEffect(() => AccessibilityInfo.announceForAccessibility(t("foodLookup.scannedBarcode")), [t]);
  return (
    // The way out stays open.
    <View pointerEvents="none" className="absolute inset-0 items-center justify-center bg-black/50">
      <ActivityIndicator size="large" color="#ffffff" />
    </View>
  );
}

function Waiting() {
  const { tabTint } = useColors();
  return (
    <ScreenBody scroll={false} contentClassName="items-center justify-center">
      <ActivityIndicator size="large" color={tabTint} />
    </ScreenBody>
  );
}

/** Without `onAsk` only the system's settings can still allow the camera. */
function NoAccess({ scan, onAsk }: { scan: BarcodeScan; onAsk?: () => void }) {
  const { t } = useTranslation();
  return (
    <ScreenBody contentClassName="grow items-center justify-center gap-4 p-8">
      <Text className="text-center text-[15px] leading-[22px] text-foreground">
        {t("foodLookup.cameraPermissionDenied")}
      </Text>
      {onAsk ? (
        <Button label={t("foodLookup.grantCameraAccess")} onPress={onAsk} />
      ) : (
        <Button label={t("foodLookup.openSettings")} onPress={() => links.openAppSettings()} />
      )}
      <Button variant="ghost" label={t("common.cancel")} onPress={() => scan.leave()} />
      {barcodeCamera.takesTypedCodes && <TypedCodeField takeCode={scan.takeCode} />}
    </ScreenBody>
  );
}

function Viewfinder({ scan, hasCamera }: { scan: BarcodeScan; hasCamera: boolean }) {
  const { t } = useTranslation();
  const { top, bottom } = useSafeAreaInsets();
  const takeCode = useStableCallback(scan.takeCode);
  const isScanning = scan.phase === "scanning";
  return (
    <View className="flex-1 bg-black">
      <StatusBar style="light" />
      {hasCamera && <barcodeCamera.Preview onCode={isScanning ? takeCode : undefined} />}
      <View
        pointerEvents="box-none"
        className="absolute inset-x-5 items-center gap-4"
        style={{ bottom: bottom + 32 }}
      >
        {hasCamera && isScanning && (
          <View className="rounded-full bg-black/50 px-4 py-2">
            <Text className="text-center text-sm text-white">
              {t("foodLookup.scanInstructions")}
            </Text>
          </View>
        )}
        {barcodeCamera.takesTypedCodes && <TypedCodeField takeCode={scan.takeCode} />}
      </View>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={t("common.close")}
        hitSlop={8}
        onPress={() => scan.leave()}
        className="absolute left-4 h-10 w-10 items-center justify-center rounded-full bg-black/40 active:opacity-60"
        style={{ top: top + 8 }}
      >
        <X size={22} color="#ffffff" />
      </Pressable>
    </View>
  );
}
