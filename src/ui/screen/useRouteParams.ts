import { useRoute } from "expo-router/react-navigation";

/**
 * The values of the link that opened the screen, of a repeated one the first. The router's own hooks
 * decode them a second time, which turns a food called "5%20" into another one.
 */
export function useRouteParams(): Partial<Record<string, string>> {
  const params: Record<string, string | string[]> = { ...useRoute().params };
  return Object.fromEntries(Object.entries(params).map(([key, value]) => [key, [value].flat()[0]]));
}
