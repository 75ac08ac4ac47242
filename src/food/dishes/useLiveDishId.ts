import { useKeyedRead } from "@/db/live/useKeyedRead";
import { dishExists } from "@/db/tables/dishes";

/** The id of a dish while there is such a dish. */
export function useLiveDishId(dishId: string | null | undefined): string | null {
  const { value: exists } = useKeyedRead(dishId || null, dishExists);
  return (exists && dishId) || null;
}
