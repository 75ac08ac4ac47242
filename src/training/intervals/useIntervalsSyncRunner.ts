import { logFailure } from "@/platform/logFailure";
import { useIntervalsSyncingStore } from "@/platform/network/networkActivity";
import { useAppAlert } from "@/ui/overlays/useAppAlert";
import { normalizeIntervalsError } from "./normalizeIntervalsError";
import { useIntervalsConnection } from "./useIntervalsConnection";

export interface SyncAlert {
  title?: string;
  message: string;
}

interface SyncJob<Result> {
  perform: (apiKey: string, athleteId: string) => Promise<Result>;
  onSuccess?: (result: Result) => unknown;
  formatResult: (result: Result) => SyncAlert;
  errorTitle: string;
  /** For failures that don't explain themselves. */
  errorFallbackMessage: string;
}

interface SyncRunner {
  connected: boolean;
  /** Whether any screen's job is running. */
  syncing: boolean;
  /** What the last job has to say, for the screen's `AppAlert`. */
  alert: SyncAlert | null;
  clearAlert: () => void;
  run: <Result>(job: SyncJob<Result>) => Promise<void>;
}

/**
 * Runs what a screen wants of intervals.icu, and tells how it went. Without a connection nothing
 * happens:
 *
 *     const { run, syncing, alert, clearAlert } = useIntervalsSyncRunner();
 */
export function useIntervalsSyncRunner(): SyncRunner {
  const { apiKey, athleteId, connected } = useIntervalsConnection();
  const syncing = useIntervalsSyncingStore(({ inFlight }) => inFlight > 0);
  const { alert, showAlert, clearAlert } = useAppAlert();

  const run = async <Result>(job: SyncJob<Result>) => {
    if (!apiKey || !athleteId) return;
    const { begin, end } = useIntervalsSyncingStore.getState();
    begin();
    try {
      const result = await job.perform(apiKey, athleteId);
      await job.onSuccess?.(result);
      const { message, title } = job.formatResult(result);
      showAlert(message, title);
    } catch (error) {
      logFailure("A job for intervals.icu")(error);
      showAlert(normalizeIntervalsError(error) ?? job.errorFallbackMessage, job.errorTitle);
    } finally {
      end();
    }
  };
  return { connected, syncing, alert, clearAlert, run };
}
