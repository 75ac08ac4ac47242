import { newId } from "@/values/newId";
import { nextTriggerTime } from "./nextTriggerTime";
import {
  type DeliveredNotification,
  type NotificationAction,
  type NotificationBanner,
  type NotificationBanners,
  type NotificationContent,
  type NotificationResponse,
  type Notifications,
  type ResponseListener,
  type ScheduledNotification,
  TAP_ACTION,
} from "./notifications.types";

export interface QueuedNotification extends ScheduledNotification {
  nextTimeMs: number;
}

/** What the place that the app runs in adds to the simulation. */
interface NotificationsHost {
  isPermitted(): boolean;
  requestPermission(): Promise<boolean>;
  queue?: readonly QueuedNotification[];
  onQueueChange?(queue: readonly QueuedNotification[]): void;
  /** `isDrawn` says whether the app itself draws the banners at the moment. */
  onShow?(notification: DeliveredNotification, isDrawn: boolean): void;
  onHide?(identifier: string): void;
}

export interface NotificationsSimulation extends Notifications {
  readonly banners: NotificationBanners;
  /** Delivers, in order of time, everything that is due by then. */
  deliverDue(untilMs: number): void;
  /** Delivers a scheduled notification before its time. */
  deliver(identifier: string): void;
}

/** Does the phone's part where there is no phone: keeps the schedule, delivers, takes answers. */
export function simulateNotifications(host: NotificationsHost): NotificationsSimulation {
  const queue = new Map((host.queue ?? []).map((entry) => [entry.identifier, entry]));
  const categories = new Map<string, readonly NotificationAction[]>();
  const deliveryListeners = new Set<() => void>();
  const responseListeners = new Set<ResponseListener>();
  const bannerListeners = new Set<() => void>();
  let responseTask: ((response: NotificationResponse) => Promise<void>) | null = null;
  let lastResponse: NotificationResponse | null = null;
  let banners: readonly NotificationBanner[] = [];
  let shownCount = 0;

  function changeQueue(change: () => void) {
    change();
    host.onQueueChange?.([...queue.values()]);
  }

  function changeBanners(next: readonly NotificationBanner[]) {
    banners = next;
    for (const listener of [...bannerListeners]) listener();
  }

  function show(identifier: string, content: NotificationContent, deliveredAtMs: number) {
    const actions = categories.get(content.category ?? "") ?? [];
    const notification = { identifier, content, deliveredAtMs };
    const others = banners.filter((banner) => banner.identifier !== identifier);
    changeBanners([{ ...notification, actions }, ...others]);
    host.onShow?.(notification, bannerListeners.size > 0);
    for (const listener of [...deliveryListeners]) listener();
  }

  function hide(identifier: string) {
    if (!banners.some((banner) => banner.identifier === identifier)) return;
    changeBanners(banners.filter((banner) => banner.identifier !== identifier));
    host.onHide?.(identifier);
  }

  function deliverQueued(entry: QueuedNotification, timeMs: number) {
    const { identifier, content, trigger } = entry;
    const repeats = trigger?.type === "daily" || trigger?.type === "weekly";
    const nextTimeMs = repeats ? nextTriggerTime(trigger, timeMs) : null;
    changeQueue(() => {
      if (nextTimeMs === null) queue.delete(identifier);
      else queue.set(identifier, { ...entry, nextTimeMs });
    });
    show(identifier, content, timeMs);
  }

  async function respond(identifier: string, action: string) {
    const banner = banners.find((shown) => shown.identifier === identifier);
    if (!banner) throw new Error(`No notification "${identifier}" is shown.`);
    const { actions, ...notification } = banner;
    if (action !== TAP_ACTION && !actions.some((button) => button.id === action)) {
      throw new Error(`The notification "${identifier}" has no button "${action}".`);
    }
    // As on the phone, a tap takes the notification away and a button leaves that to the app.
    if (action === TAP_ACTION) hide(identifier);
    const response = { action, notification };
    lastResponse = response;
    if (responseListeners.size > 0) {
      for (const listener of [...responseListeners]) listener(response);
    } else if (action !== TAP_ACTION) {
      await responseTask?.(response);
    }
  }

  return {
    ensureChannel: async () => {},
    isPermitted: async () => host.isPermitted(),
    requestPermission: () => host.requestPermission(),
    pushToken: async () => `simulated-${newId()}`,
    setCategory: async (category, actions) => {
      categories.set(category, actions);
      // A stored notification can be shown before the starting app has set its categories.
      changeBanners(
        banners.map((banner) =>
          banner.content.category === category ? { ...banner, actions } : banner,
        ),
      );
    },
    schedule: async (identifier, content, trigger) => {
      const nextTimeMs = nextTriggerTime(trigger, Date.now());
      changeQueue(() => {
        queue.delete(identifier);
        if (nextTimeMs !== null)
          queue.set(identifier, { identifier, content, trigger, nextTimeMs });
      });
    },
    show: async (content) => show(`shown-${Date.now()}-${++shownCount}`, content, Date.now()),
    scheduled: async () =>
      [...queue.values()].map(({ identifier, content, trigger }) => ({
        identifier,
        content,
        trigger,
      })),
    cancel: async (identifier) => changeQueue(() => queue.delete(identifier)),
    dismiss: async (identifier) => hide(identifier),
    showWhileAppIsOpen: () => {},
    onDelivered: (listener) => listen(deliveryListeners, listener),
    onResponse: (listener) => listen(responseListeners, listener),
    lastResponse: () => lastResponse,
    clearLastResponse: () => {
      lastResponse = null;
    },
    defineResponseTask: async (_taskName, handler) => {
      responseTask = handler;
    },
    banners: {
      current: () => banners,
      subscribe: (onChange) => listen(bannerListeners, onChange),
      respond,
    },
    deliverDue: (untilMs) => {
      for (;;) {
        const [next] = [...queue.values()].sort((a, b) => a.nextTimeMs - b.nextTimeMs);
        if (!next || next.nextTimeMs > untilMs) return;
        deliverQueued(next, next.nextTimeMs);
      }
    },
    deliver: (identifier) => {
      const entry = queue.get(identifier);
      if (!entry) throw new Error(`No notification "${identifier}" is scheduled.`);
      deliverQueued(entry, Date.now());
    },
  };
}

function listen<T>(listeners: Set<T>, listener: T): () => void {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}
