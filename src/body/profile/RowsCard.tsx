import { Children, Fragment, type ReactNode } from "react";
import { Card } from "@/ui/lists/Card";
import { Divider } from "@/ui/lists/Divider";

/** Rows that fill the width of their card, with a line between each two. */
export function RowsCard({ children }: { children: ReactNode }) {
  return (
    <Card padding="none">
      {Children.toArray(children).map((row, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the rows have keys of their own
        <Fragment key={index}>
          {index > 0 && <Divider />}
          {row}
        </Fragment>
      ))}
    </Card>
  );
}
