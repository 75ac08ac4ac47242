import { Children, Fragment, type ReactNode } from "react";
import { Card } from "./Card";
import { Divider } from "./Divider";

/**
 * A card of rows that fill its width, with a line between each two:
 *
 *     <RowGroup>
 *       <ValueRow label={t("profile.language")} value={language} onPress={openLanguages} />
 *       <SwitchRow title={t("settings.smartCarryOver")} value={isOn} onValueChange={toggle} />
 *     </RowGroup>
 */
export function RowGroup({ children }: { children: ReactNode }) {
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
