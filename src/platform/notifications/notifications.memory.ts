import { type NotificationsSimulation, simulateNotifications } from "./simulateNotifications";

let isPermitted = true;
let answer = true;

/**
 * The clock is `Date.now()`. Nothing is delivered by itself: a test calls `deliverDue` or `deliver`
 * and answers with `banners.respond`. Without an `onResponse` listener the app counts as closed.
 */
export const notifications: NotificationsSimulation = simulateNotifications({
  isPermitted: () => isPermitted,
  requestPermission: async () => {
    isPermitted = answer;
    return answer;
  },
});

/** Sets the permission, and what the user answers when asked. */
export function setNotificationPermission(permitted: boolean, userAnswer = permitted) {
  isPermitted = permitted;
  answer = userAnswer;
}
