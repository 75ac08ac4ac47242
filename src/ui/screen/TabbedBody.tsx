import type { ComponentProps } from "react";
import { View } from "react-native";
import { SegmentedControl } from "@/ui/forms/SegmentedControl";
import { ScreenBody } from "./ScreenBody";

interface TabbedBodyProps<Tab extends string>
  extends Omit<ComponentProps<typeof ScreenBody>, "top" | "contentKey"> {
  tabs: ComponentProps<typeof SegmentedControl<Tab>>["options"];
  tab: Tab;
  onChangeTab: (tab: Tab) => void;
}

/**
 * A screen's body that has several contents, with the choice between them above. Each opens at its top.
 *
 *     <TabbedBody tabs={TABS} tab={tab} onChangeTab={setTab}>{contents[tab]}</TabbedBody>
 */
export function TabbedBody<Tab extends string>({
  tabs,
  tab,
  onChangeTab,
  ...body
}: TabbedBodyProps<Tab>) {
  return (
    <ScreenBody
      {...body}
      contentKey={tab}
      top={
        <View className="px-5 pb-1 pt-4">
          <SegmentedControl options={tabs} value={tab} onChange={onChangeTab} />
        </View>
      }
    />
  );
}
