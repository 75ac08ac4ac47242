import { act, renderHook } from "@testing-library/react-native";
import {
  useIntervalsSyncingStore,
  useNetworkActivityStore,
} from "@/platform/network/networkActivity";
import { useNetworkActivityVisible } from "./useNetworkActivityVisible";

test("short gaps between requests and syncs don't show", () => {
  jest.useFakeTimers();
  const seen: boolean[] = [];
  renderHook(() => seen.push(useNetworkActivityVisible()));
  const wait = (ms: number) => act(() => jest.advanceTimersByTime(ms));
  const requests = useNetworkActivityStore.getState();
  const syncs = useIntervalsSyncingStore.getState();

  act(requests.begin);
  act(requests.end);
  wait(500);
  act(syncs.begin);
  wait(2000);
  act(syncs.end);
  wait(599);
  expect(seen.filter((isVisible, index) => isVisible !== seen[index - 1])).toEqual([false, true]);
  wait(1);
  expect(seen.at(-1)).toBe(false);
});
