/** The action of a response that is a tap on the notification itself, not on one of its buttons. */
export const TAP_ACTION = "tap";

export interface NotificationContent {
  title: string;
  body: string;
  /** The category whose buttons the notification carries. */
  category?: string;
  data?: Record<string, unknown>;
}

export type NotificationTrigger =
  | { type: "daily"; hour: number; minute: number }
  /** `weekday` runs from 1 (Sunday) to 7 (Saturday), unlike the ISO weekdays of the app's records. */
  | { type: "weekly"; weekday: number; hour: number; minute: number }
  | { type: "date"; timeMs: number }
  | { type: "timeInterval"; seconds: number };

export interface NotificationAction {
  id: string;
  title: string;
  opensApp: boolean;
}

export interface ScheduledNotification {
  identifier: string;
  content: NotificationContent;
  /** Null for a trigger that this app does not use. */
  trigger: NotificationTrigger | null;
}

export interface DeliveredNotification {
  identifier: string;
  content: NotificationContent;
  deliveredAtMs: number;
}

export interface NotificationResponse {
  /** `TAP_ACTION` or the id of the pressed button. */
  action: string;
  notification: DeliveredNotification;
}

export type ResponseListener = (response: NotificationResponse) => void;

/** Notifications that the phone itself shows, also while the app is closed. */
export interface Notifications {
  /** Creates or renames the channel that every scheduled notification goes through. */
  ensureChannel(name: string): Promise<void>;
  /** Whether notifications may be shown. Never asks the user. */
  isPermitted(): Promise<boolean>;
  /** Asks the user, if the system still lets the app ask, and gives the answer. */
  requestPermission(): Promise<boolean>;
  /** What the push service knows this phone by. Rejects where there is no such service. */
  pushToken(): Promise<string>;
  /** Sets the buttons of a category, in place of those it had. */
  setCategory(category: string, actions: readonly NotificationAction[]): Promise<void>;
  /** Replaces what is scheduled under the same identifier. */
  schedule(
    identifier: string,
    content: NotificationContent,
    trigger: NotificationTrigger,
  ): Promise<void>;
  /** Shows a notification at once. */
  show(content: NotificationContent): Promise<void>;
  scheduled(): Promise<ScheduledNotification[]>;
  /** Cancels what is scheduled; a notification already shown stays. */
  cancel(identifier: string): Promise<void>;
  /** Takes a shown notification away; a scheduled one stays. */
  dismiss(identifier: string): Promise<void>;
  /** From now on, notifications also appear while the app is in use: silently, as a banner and in the list. */
  showWhileAppIsOpen(): void;
  /** Notifications that arrive while the app runs. Returns the function that stops listening. */
  onDelivered(listener: () => void): () => void;
  /** Taps and button presses. Returns the function that stops listening. */
  onResponse(listener: ResponseListener): () => void;
  /** The latest response of this run, which may be the one that launched the app. */
  lastResponse(): NotificationResponse | null;
  clearLastResponse(): void;
  /**
   * Lets buttons work while the app is closed. To be called while the app's code loads, since the
   * phone then runs that code without any screen. The handler gets only button presses, and only
   * those that no `onResponse` listener receives.
   */
  defineResponseTask(
    taskName: string,
    handler: (response: NotificationResponse) => Promise<void>,
  ): Promise<void>;
  /** The shown notifications where the app has to draw them itself; null where the system does. */
  readonly banners: NotificationBanners | null;
}

export interface NotificationBanner extends DeliveredNotification {
  actions: readonly NotificationAction[];
}

export interface NotificationBanners {
  /** The shown notifications, newest first: the same list until something changes. */
  current(): readonly NotificationBanner[];
  subscribe(onChange: () => void): () => void;
  /** Answers with `TAP_ACTION` or the id of one of the banner's buttons. */
  respond(identifier: string, action: string): Promise<void>;
}
