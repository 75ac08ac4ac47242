import { useState } from "react";

/**
 * What the user types for a run. It stays until a run has made use of it: after a failure it is there
 * for another try.
 *
 *     const wishes = useRunNote();
 *     const generate = () => wishes.submit((userNote) => plan.generate({ userNote }));
 *     <Sheet {...wishes.field} onSave={generate} />
 */
export function useRunNote() {
  const [text, onTextChange] = useState("");
  const clear = () => onTextChange("");
  const submit = async (run: (text: string) => Promise<boolean>): Promise<boolean> => {
    const isDone = await run(text);
    if (isDone) clear();
    return isDone;
  };
  return { field: { text, onTextChange }, submit, clear };
}
