import { skipToken, useQuery } from "@tanstack/react-query";
import { queryClient } from "@/platform/network/queryClient";
import type { EntryRow } from "@/records/rows.types";
import { getActivityMessages } from "@/training/intervals/api/activityMessages";
import { findStoredNote, stripNoteMarker } from "../chatMarkers";
import { useActivityOnPlatform } from "../useActivityOnPlatform";
import { saveSessionNote } from "./saveSessionNote";

interface SessionNote {
  /** Whether the activity can have a note. */
  enabled: boolean;
  note: string | null;
  /** Whether the note was read. */
  ready: boolean;
  isError: boolean;
  refetch: () => void;
  /** Removes the note when the text is empty. */
  save: (text: string) => Promise<void>;
}

/** The user's own words on an activity, which the training platform keeps. */
export function useSessionNote(entry: EntryRow | null): SessionNote {
  const activity = useActivityOnPlatform(entry);
  const queryKey = ["intervals-note", activity?.activityId];
  const { data, isSuccess, isError, isFetching, refetch } = useQuery(
    {
      queryKey,
      queryFn: activity ? ({ signal }) => readNote(activity, signal) : skipToken,
      staleTime: 0,
    },
    queryClient,
  );

  const save = async (text: string) => {
    if (!activity) return;
    try {
      const note = await saveSessionNote(activity.apiKey, activity.activityId, text);
      // A read that is still under way knows only the last note.
      await queryClient.cancelQueries({ queryKey });
      queryClient.setQueryData(queryKey, note);
    } catch (error) {
      void queryClient.invalidateQueries({ queryKey });
      throw error;
    }
  };
  return {
    enabled: activity !== null,
    note: data ?? null,
    ready: isSuccess,
    isError: isError && !isFetching,
    refetch: () => void refetch(),
    save,
  };
}

async function readNote(
  { apiKey, activityId }: { apiKey: string; activityId: string },
  signal: AbortSignal,
): Promise<string | null> {
  const note = findStoredNote(await getActivityMessages(apiKey, activityId, signal));
  return note && stripNoteMarker(note.content);
}
