/** A page leaves its back action to the browser; there the Escape key closes what lies over it. */
export function onBackPress(handle: () => void): () => void {
  const onKeyDown = ({ key }: KeyboardEvent) => {
    if (key === "Escape") handle();
  };
  document.addEventListener("keydown", onKeyDown);
  return () => document.removeEventListener("keydown", onKeyDown);
}
