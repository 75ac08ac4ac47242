import { FlashList, type FlashListProps } from "@shopify/flash-list";
import { type ComponentProps, createContext, use, useLayoutEffect, useRef } from "react";
import { View } from "react-native";

/** A list that draws only the rows in view. It takes what a `FlashList` takes. */
export function LongList<Row>(props: FlashListProps<Row>) {
  const rowCount = useRef(0);
  useLayoutEffect(() => {
    rowCount.current = props.data?.length ?? 0;
  });
  return (
    <RowCountContext value={rowCount}>
      <FlashList overrideProps={FIRST_DRAWING} {...props} CellRendererComponent={Cell} />
    </RowCountContext>
  );
}

/** A screenful. Left to itself, the list begins with two rows and draws itself again for each two more. */
const FIRST_DRAWING = { initialDrawBatchSize: 12 };

const RowCountContext = createContext({ current: 0 });

/**
 * A browser tells the size of a row a moment late. The row may be gone by then, and the list would
 * fail to find it.
 */
function Cell({ index, onLayout, ...viewProps }: ComponentProps<typeof View> & { index: number }) {
  const rowCount = use(RowCountContext);
  return (
    <View
      {...viewProps}
      onLayout={(event) => {
        if (index < rowCount.current) onLayout?.(event);
      }}
    />
  );
}
