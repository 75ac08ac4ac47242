import { UnbuiltTab } from "@/shell/UnbuiltTab";

export default function DishesRoute() {
  return <UnbuiltTab tab="dishes" />;
}
