import { UnbuiltTab } from "@/shell/UnbuiltTab";

export default function TodayRoute() {
  return <UnbuiltTab tab="today" />;
}
