import { useRef } from "react";
import type { LayoutChangeEvent, ScrollView } from "react-native";

/** Scrolls a row, when it appears, as far as it takes to show the chosen one of its chips. */
export function useChosenInView(padding: number) {
  const row = useRef<ScrollView>(null);
  const rowWidth = useRef<number>(undefined);
  const chosenEnd = useRef<number>(undefined);
  const isDone = useRef(false);

  const showOnce = () => {
    if (isDone.current || rowWidth.current === undefined || chosenEnd.current === undefined) return;
    isDone.current = true;
    const hidden = chosenEnd.current + padding - rowWidth.current;
    if (hidden > 0) row.current?.scrollTo({ x: hidden, animated: false });
  };

  return {
    rowProps: {
      ref: row,
      onLayout: ({ nativeEvent }: LayoutChangeEvent) => {
        rowWidth.current = nativeEvent.layout.width;
        showOnce();
      },
    },
    onChosenLayout: ({ nativeEvent }: LayoutChangeEvent) => {
      chosenEnd.current = nativeEvent.layout.x + nativeEvent.layout.width;
      showOnce();
    },
  };
}
