import { requireOptionalNativeModule } from "expo";
import type { PlayUpdate, PlayUpdateStatus } from "./playUpdate.types";

interface PlayInAppUpdateModule extends Omit<PlayUpdate, "onStatus"> {
  addListener(
    event: "onStatus",
    listener: (event: { status: PlayUpdateStatus }) => void,
  ): { remove(): void };
}

const nativeModule = requireOptionalNativeModule<PlayInAppUpdateModule>("PlayInAppUpdate");

/** Null in the browser, and in builds that Google Play doesn't update. */
export const playUpdate: PlayUpdate | null = nativeModule && {
  checkForUpdate: () => nativeModule.checkForUpdate(),
  startFlexibleUpdate: () => nativeModule.startFlexibleUpdate(),
  completeUpdate: () => nativeModule.completeUpdate(),
  onStatus: (listener) => {
    const subscription = nativeModule.addListener("onStatus", ({ status }) => listener(status));
    return () => subscription.remove();
  },
};
