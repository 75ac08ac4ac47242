import type { ReactElement } from "react";
import { ActivityIndicator, View } from "react-native";
import type { EventRecord } from "@/records/eventRecord";
import { TabScreenBody } from "@/shell/tabs/TabScreenBody";
import { LoadError } from "@/ui/screen/LoadError";
import { useColors } from "@/ui/theme/theme";

interface CalendarBodyProps {
  /** Undefined until they are read for the first time. */
  items: readonly EventRecord[] | undefined;
  hasFailed: boolean;
  reload: () => void;
  empty: ReactElement;
  list: ReactElement;
}

/** One half of the calendar: its list, or what stands in the place of that. */
export function CalendarBody({ items, hasFailed, reload, empty, list }: CalendarBodyProps) {
  if (items) return items.length > 0 ? list : empty;
  if (!hasFailed) return <Loading />;
  return (
    <TabScreenBody>
      <LoadError onRetry={reload} />
    </TabScreenBody>
  );
}

function Loading() {
  const { tabTint } = useColors();
  return (
    <TabScreenBody fill>
      <View className="grow items-center justify-center">
        <ActivityIndicator size="large" color={tabTint} />
      </View>
    </TabScreenBody>
  );
}
