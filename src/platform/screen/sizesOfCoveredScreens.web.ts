/**
 * A browser says that all that lies on a covered screen has no size, and at its return that it has one.
 * Each time the whole screen would be drawn anew. As on a phone, it now keeps its sizes.
 */
window.ResizeObserver = class extends ResizeObserver {
  constructor(onResize: ResizeObserverCallback) {
    super((entries, observer) => {
      const shown = entries.filter(({ target }) => target.getClientRects().length > 0);
      if (shown.length > 0) onResize(shown, observer);
    });
  }
};
