import { UnbuiltTab } from "@/shell/UnbuiltTab";

export default function EventsRoute() {
  return <UnbuiltTab tab="events" />;
}
