import { useReducer } from "react";
import { Text, View } from "react-native";
import {
  playUpdate,
  playUpdateCalls,
  reportPlayUpdateStatus,
  setPlayUpdateState,
} from "@/platform/playUpdate.memory";
import type { PlayUpdateState } from "@/platform/playUpdate.types";
import { Button } from "@/ui/Button";
import { HeaderBackButton } from "@/ui/header/HeaderBackButton";
import { ScreenHeader } from "@/ui/header/ScreenHeader";
import { ScreenBody } from "@/ui/screen/ScreenBody";
import { checkForUpdateNow, usePlayInAppUpdate } from "../updates/usePlayInAppUpdate";

const STORE_STATES: Record<string, Partial<PlayUpdateState> | Error> = {
  "Nothing new": {},
  Available: { available: true, flexibleAllowed: true },
  "Available elsewhere": { available: true },
  Downloading: { downloading: true },
  Downloaded: { downloaded: true },
  "Out of reach": new Error("Google Play can't be reached"),
};

/** For development: the road of an update, with buttons in place of Google Play. */
export function UpdatePage() {
  const [, redraw] = useReducer((count: number) => count + 1, 0);
  usePlayInAppUpdate(true, playUpdate);

  const checkIn = async (state: Partial<PlayUpdateState> | Error) => {
    setPlayUpdateState(state);
    await checkForUpdateNow(playUpdate);
    redraw();
  };

  return (
    <>
      <ScreenHeader title="Updates" left={<HeaderBackButton />} />
      <ScreenBody>
        <Text className="mb-3 text-muted">Check for updates while Google Play says:</Text>
        <View className="mb-6 gap-2">
          {Object.entries(STORE_STATES).map(([label, state]) => (
            <Button key={label} label={label} variant="secondary" onPress={() => checkIn(state)} />
          ))}
        </View>
        <Text className="mb-3 text-muted">Google Play reports by itself:</Text>
        <View className="mb-6 gap-2">
          <Button label="Download finished" onPress={() => reportPlayUpdateStatus("downloaded")} />
          <Button label="Turned down" onPress={() => reportPlayUpdateStatus("canceled")} />
        </View>
        <Text className="text-foreground">Asked of it so far: {playUpdateCalls.join(", ")}</Text>
      </ScreenBody>
    </>
  );
}
