import { UnbuiltTab } from "@/shell/UnbuiltTab";

export default function StatsRoute() {
  return <UnbuiltTab tab="stats" />;
}
