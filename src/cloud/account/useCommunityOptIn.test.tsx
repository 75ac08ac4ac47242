import { notifyManager } from "@tanstack/react-query";
import { act, renderHook } from "@testing-library/react-native";
import { hasAnyCommunityFood, insertCommunityFoods } from "@/db/tables/communityFoods";
import { openAppDatabase } from "@/db/testing/openAppDatabase";
import { withDatabase } from "@/db/testing/withDatabase";
import { queryClient } from "@/platform/network/queryClient";
import { connectBackend, setOnline } from "../testing/connectBackend";
import { registerAccount } from "./accountCalls";
import { setSession } from "./session";
import { useCommunityOptIn } from "./useCommunityOptIn";

notifyManager.setScheduler((draw) => draw());
afterAll(() => queryClient.clear());

test("leaving the pool removes its foods, unless the change fails", async () => {
  connectBackend();
  const db = await openAppDatabase();
  const rice = { name_key: "rice", name: "Rice", kcal_per_100: 130, protein_per_100: 3 };
  await insertCommunityFoods(db, [
    { ...rice, fat_per_100: 0, carbs_per_100: 28, fiber_per_100: 0 },
  ]);
  const ann = { name: "Ann", email: "ann@example.com", password: "12345678" };
  setSession(await registerAccount(ann));

  const onError = jest.fn();
  const { result } = renderHook(() => useCommunityOptIn(onError), { wrapper: withDatabase(db) });
  await act(() => result.current.set(true));
  expect(result.current).toMatchObject({ value: true, isPending: false });

  setOnline(false);
  await act(() => result.current.set(false));
  expect(onError).toHaveBeenCalledTimes(1);
  expect(result.current.value).toBe(true);
  expect(await hasAnyCommunityFood(db)).toBe(true);

  setOnline(true);
  await act(() => result.current.set(false));
  expect(result.current.value).toBe(false);
  expect(await hasAnyCommunityFood(db)).toBe(false);
});
