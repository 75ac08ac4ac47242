import { replaceEqualDeep } from "@tanstack/react-query";
import { NavigationContext } from "expo-router/react-navigation";
import { startTransition, use, useCallback, useEffect, useRef, useState } from "react";
import type { Database } from "@/platform/database/database.types";
import { onTablesChanged } from "@/platform/database/tableChanges";
import { logFailure } from "@/platform/logFailure";
import { Turns } from "@/values/Turns";
import { useDatabase } from "./DatabaseProvider";
import { trackTables } from "./trackTables";

interface Answer<Value> {
  status: "loading" | "loaded" | "failed";
  /** Undefined until there is one. Stays while it is read again, and when that fails. */
  value: Value | undefined;
}

interface LiveRead<Value> extends Answer<Value> {
  /** Never rejects. */
  reload: () => Promise<void>;
}

const UNREAD = { status: "loading", value: undefined } as const;

/**
 * What a screen shows of the database, read again after each write to a table that it comes from:
 *
 *     const { value: tags, status, reload } = useLiveRead(getMealTags);
 *     if (!tags) return status === "failed" ? <LoadError onRetry={reload} /> : <SectionLoading />;
 *
 * `read` only reads, and only through the handle that it is given: this is how its tables are known.
 * It stays the same between renders: a function of the module, or one from `useCallback`. A new one
 * is a new question: "loading" until it is answered, with the last value still there. Null asks
 * nothing. While another screen is in front nothing is read again; that waits until this one is back.
 */
export function useLiveRead<Value>(
  read: ((db: Database) => Promise<Value>) | null,
): LiveRead<Value> {
  const db = useDatabase();
  const screen = use(NavigationContext);
  const [shown, setShown] = useState<{ answer: Answer<Value>; read: typeof read }>({
    answer: UNREAD,
    read,
  });
  const newestReader = useRef<Reader<Value>>(null);

  useEffect(() => {
    if (!read) return;
    const isInFront = () => screen?.isFocused() !== false;
    const tables = new Set<string>();
    const tracked = trackTables(db, tables);
    const reader = new Reader(
      () => read(tracked),
      (answer) => {
        if (newestReader.current !== reader) return;
        const show = () => setShown({ answer, read });
        // What is drawn behind the screen in front must not hold up a touch there.
        if (isInFront()) show();
        else startTransition(show);
      },
    );
    newestReader.current = reader;

    const readInFront = () => {
      if (isInFront()) void reader.readIfDue();
    };
    void reader.readIfDue();
    const stopWaiting = screen?.addListener("focus", readInFront);
    const stopWatching = onTablesChanged((changed) => {
      for (const table of changed) reader.isDue ||= tables.has(table);
      readInFront();
    });
    return () => {
      newestReader.current = null;
      stopWaiting?.();
      stopWatching();
    };
  }, [db, read, screen]);

  const reload = useCallback(async () => newestReader.current?.reload(), []);
  const { status, value } = shown.answer;
  return { status: shown.read === read ? status : "loading", value, reload };
}

/** Answers one question, with one read at a time: whatever changes during a read causes one more. */
class Reader<Value> {
  isDue = true;
  private answer: Answer<Value> = UNREAD;
  private readonly turns = new Turns();

  constructor(
    private readonly read: () => Promise<Value>,
    private readonly onAnswer: (answer: Answer<Value>) => void,
  ) {}

  readIfDue(): Promise<void> {
    return this.turns.take(async () => {
      if (!this.isDue) return;
      this.isDue = false;
      try {
        this.show({ status: "loaded", value: await this.read() });
      } catch (error) {
        logFailure("useLiveRead: read")(error);
        // What is shown may be out of date: the next write, or the next visit, reads again.
        this.isDue = true;
        this.show({ ...this.answer, status: "failed" });
      }
    });
  }

  reload(): Promise<void> {
    this.isDue = true;
    if (this.answer.status === "failed") this.show({ ...this.answer, status: "loading" });
    return this.readIfDue();
  }

  private show(next: Answer<Value>) {
    // Equal parts stay the same objects: what is drawn from them is not drawn again.
    const answer = replaceEqualDeep(this.answer, next);
    if (answer === this.answer) return;
    this.answer = answer;
    this.onAnswer(answer);
  }
}
