import { type FunctionComponent, useState } from "react";

/**
 * A sheet that starts afresh at each opening, and keeps what it holds while it slides out:
 *
 *     export const NoteSheet = startingAfresh(function NoteSheet({ visible, onClose }: NoteSheetProps) {
 *
 * Nothing of it runs before the first opening.
 */
export function startingAfresh<Props extends { visible: boolean }>(
  Sheet: FunctionComponent<Props>,
): FunctionComponent<Props> {
  return function StartingAfresh(props) {
    const { visible } = props;
    const [last, setLast] = useState({ opening: 0, visible: false });
    if (visible !== last.visible) {
      setLast({ opening: last.opening + (visible ? 1 : 0), visible });
    }
    return last.opening > 0 && <Sheet key={last.opening} {...props} />;
  };
}
