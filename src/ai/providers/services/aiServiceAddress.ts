import { appInfo } from "@/platform/appInfo";
import type { ModelFamily } from "../aiModels";

type Place = "api" | "keys";

/** Where an AI service answers requests, and where it gives out keys, by the app's configuration. */
export function aiServiceAddress(service: ModelFamily, place: Place): string {
  const services = (appInfo.extra.ai ?? {}) as Partial<
    Record<ModelFamily, Partial<Record<Place, string>>>
  >;
  return services[service]?.[place] ?? "";
}
