import { useState } from "react";

/**
 * Counts the openings of a sheet whose owner gives nothing but `visible`. As the form's key the count
 * starts it afresh each time; 0 means that there is nothing to show yet.
 *
 *     const opening = useOpeningCount(props.visible);
 *     return opening > 0 && <OpenedSheet key={opening} {...props} />;
 */
export function useOpeningCount(visible: boolean): number {
  const [state, setState] = useState({ count: 0, visible: false });
  if (visible === state.visible) return state.count;
  const next = { count: visible ? state.count + 1 : state.count, visible };
  setState(next);
  return next.count;
}
