import { useCallback, useState } from "react";
import { useDatabase } from "@/db/live/DatabaseProvider";
import { type AiProvider, listAiProviders } from "@/db/tables/aiProviders";
import { logFailure } from "@/platform/logFailure";
import { pickDefaultProvider } from "./pickDefaultProvider";

const NO_PROVIDERS: AiProvider[] = [];

/**
 * The user's AI services, and the one that answers. Reading them decrypts their keys, so it waits for
 * `reload`, which a sheet calls each time it opens and a screen each time it comes to the front:
 *
 *     const { providersLoaded, selectedProvider, failed, reload } = useAiProviders();
 *     useFocusEffect(useCallback(() => void reload(), [reload]));
 */
export function useAiProviders(initialId: string | null = null) {
  const db = useDatabase();
  const [loaded, setLoaded] = useState<AiProvider[] | null>(null);
  const [failed, setFailed] = useState(false);
  const [selectedProviderId, setSelectedProviderId] = useState(initialId);

  /** Never rejects: `failed` tells, and what was read before stays. */
  const reload = useCallback(async () => {
    try {
      const listed = await listAiProviders(db);
      setLoaded(listed);
      setSelectedProviderId(
        (id) => (findProvider(listed, id) ?? pickDefaultProvider(listed))?.id ?? null,
      );
      setFailed(false);
    } catch (error) {
      logFailure("useAiProviders")(error);
      setFailed(true);
    }
  }, [db]);

  const providers = loaded ?? NO_PROVIDERS;
  return {
    providers,
    providersLoaded: loaded !== null,
    failed,
    selectedProvider: findProvider(providers, selectedProviderId),
    selectedProviderId,
    setSelectedProviderId: setSelectedProviderId as (id: string) => void,
    reload,
  };
}

function findProvider(providers: readonly AiProvider[], id: string | null): AiProvider | null {
  return providers.find((provider) => provider.id === id) ?? null;
}
