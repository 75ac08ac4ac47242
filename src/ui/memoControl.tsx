import { type FunctionComponent, memo, useLayoutEffect, useRef, useState } from "react";

type Handler = (...args: unknown[]) => unknown;

/**
 * A control that is drawn anew only when it shows something else, however often its form is:
 *
 *     export const DeltaChip = memoControl(function DeltaChip({ delta, onPress }: DeltaChipProps) {
 *
 * React's `memo` would need the same handlers each time. Here they may be new: those of the last
 * render run.
 */
export function memoControl<Props extends object>(
  Control: FunctionComponent<Props>,
): FunctionComponent<Props> {
  const Drawn = memo(Control as FunctionComponent<object>);
  return function MemoControl(props) {
    return <Drawn {...useStableHandlers(props)} />;
  };
}

function useStableHandlers(props: object): object {
  const latest = useRef(props as Record<string, Handler | undefined>);
  useLayoutEffect(() => {
    latest.current = props as Record<string, Handler | undefined>;
  });
  const [handlers] = useState<Record<string, Handler>>({});
  const stable = { ...props } as Record<string, unknown>;
  for (const [name, value] of Object.entries(props)) {
    if (typeof value !== "function" || !name.startsWith("on")) continue;
    handlers[name] ??= (...args) => latest.current[name]?.(...args);
    stable[name] = handlers[name];
  }
  return stable;
}
