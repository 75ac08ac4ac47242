import { useState } from "react";

/**
 * The value as it was before it was held. A sheet that changes what it shows while it saves or slides
 * out would jump under the finger:
 *
 *     const { profile } = useHeld(props, isSaving || !props.visible);
 */
export function useHeld<Value>(value: Value, isHeld: boolean): Value {
  const [shown, setShown] = useState(() => value);
  if (isHeld || shown === value) return shown;
  setShown(() => value);
  return value;
}
