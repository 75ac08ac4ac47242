import { Children, Fragment, type ReactElement, type ReactNode } from "react";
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
  // It gives each row a key, which stays when other rows come and go.
  const rows = Children.toArray(children) as ReactElement[];
  return (
    <Card padding="none">
      {rows.map((row, index) => (
        <Fragment key={row.key}>
          {index > 0 && <Divider />}
          {row}
        </Fragment>
      ))}
    </Card>
  );
}
