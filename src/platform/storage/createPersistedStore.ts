import { create, type StoreApi } from "zustand";
import { logFailure } from "../logFailure";
import { keyValueStorage } from "./keyValueStorage";

type Change<State> = Partial<State> | ((state: State) => Partial<State>);

interface PersistedStoreOptions<State extends object> {
  /** The key of the stored value. */
  key: string;
  /** The version of the stored fields' form, 0 when it never changed. */
  version?: number;
  /**
   * The defaults and the actions. An action that builds on the present state passes a function to
   * `set`: a change made before the store is restored runs a second time, on the restored state.
   */
  create: (set: (change: Change<State>) => void, get: () => State) => State;
  /** The fields to store; without it all of them. Actions are never stored. */
  persist?: (state: State) => Partial<State>;
  /**
   * For fields whose readers could not bear just any value of the default's kind. What is refused
   * falls back to its default.
   */
  accept?: { [Field in keyof State]?: (stored: unknown) => boolean };
  /** Brings the stored fields of an older version into the present form. */
  migrate?: (stored: Record<string, unknown>, version: number) => Partial<State>;
}

interface PersistedStore<State> extends Omit<StoreApi<State>, "setState"> {
  (): State;
  <Selected>(select: (state: State) => Selected): Selected;
  setState(change: Change<State>): void;
  /** Settles once the store is restored, or once that has failed and the defaults hold. */
  restored: Promise<void>;
}

/** A store whose fields lie as one JSON value in key-value storage. Restoring starts at once. */
export function createPersistedStore<State extends object>({
  key,
  version = 0,
  create: createState,
  persist = (state) => state,
  accept = {},
  migrate = (stored) => stored as Partial<State>,
}: PersistedStoreOptions<State>): PersistedStore<State> {
  /** What was changed before the stored fields could be read; null from then on. */
  let earlyChanges: Change<State>[] | null = [];
  let isSaveQueued = false;

  const useStore = create<State>((_set, get) => createState(setState, get));
  const apply = useStore.setState;
  const restored = load().catch(logFailure(`Restoring "${key}"`));
  let storageWork = restored;

  return Object.assign(useStore, { setState, restored });

  function setState(change: Change<State>): void {
    earlyChanges?.push(change);
    apply(change);
    queueSave();
  }

  async function load(): Promise<void> {
    const text = await keyValueStorage.get(key);
    const defaults = useStore.getInitialState();
    let state: State = { ...defaults, ...readFields(text) };
    // What its readers don't expect would break them at every start.
    for (const name in defaults) {
      if (!isSound(name, state[name], defaults[name])) state[name] = defaults[name];
    }
    for (const change of earlyChanges ?? []) {
      state = { ...state, ...(typeof change === "function" ? change(state) : change) };
    }
    earlyChanges = null;
    apply(state, true);
  }

  function isSound(name: keyof State, value: unknown, standard: unknown): boolean {
    if (value === standard) return true;
    // Null stands for any kind.
    return (
      (standard === null || kindOf(value) === kindOf(standard)) && accept[name]?.(value) !== false
    );
  }

  function readFields(text: string | null): Partial<State> {
    if (text === null) return {};
    try {
      const { state, version: storedVersion = 0 } = JSON.parse(text);
      if (storedVersion >= version) return state;
      const migrated = migrate(state, storedVersion);
      queueSave();
      return migrated;
    } catch (error) {
      logFailure(`Reading "${key}"`)(error);
      return {};
    }
  }

  /** Saves follow one another, the first one the restoring; each writes the state of its time. */
  function queueSave(): void {
    if (isSaveQueued) return;
    isSaveQueued = true;
    storageWork = storageWork.then(save).catch(logFailure(`Saving "${key}"`));
  }

  async function save(): Promise<void> {
    isSaveQueued = false;
    // After a failed read the stored fields are still unknown, and writing would destroy them.
    if (earlyChanges) await load();
    const state = persist(useStore.getState());
    await keyValueStorage.set(key, JSON.stringify({ state, version }));
  }
}

/** Tells lists, objects and null apart, too. */
function kindOf(value: unknown): string {
  return Object.prototype.toString.call(value);
}
