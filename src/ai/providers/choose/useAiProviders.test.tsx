import { act, renderHook } from "@testing-library/react-native";
import { deleteAiProvider, insertAiProvider, setDefaultAiProvider } from "@/db/tables/aiProviders";
import { openAppDatabase } from "@/db/testing/openAppDatabase";
import { withDatabase } from "@/db/testing/withDatabase";
import { useAiProviders } from "./useAiProviders";

test("a choice stays while its provider exists; then the default one takes its place", async () => {
  const db = await openAppDatabase();
  const { result } = renderHook(() => useAiProviders("gone"), { wrapper: withDatabase(db) });
  const reload = async () => {
    await act(() => result.current.reload());
    return result.current.selectedProviderId;
  };
  expect(result.current.providersLoaded).toBe(false);
  expect(await reload()).toBeNull();
  expect(result.current.providersLoaded).toBe(true);

  for (const id of ["first", "second"]) {
    const provider = { id, type: "custom", label: id, api_key: "key", base_url: "https://a.test" };
    await insertAiProvider(db, provider as Parameters<typeof insertAiProvider>[1]);
  }
  expect(await reload()).toBe("first");
  await setDefaultAiProvider(db, "second");
  expect(await reload()).toBe("first");
  await deleteAiProvider(db, "first");
  expect(await reload()).toBe("second");

  jest.spyOn(console, "warn").mockImplementation();
  await db.exec("ALTER TABLE ai_providers RENAME TO hidden");
  expect(await reload()).toBe("second");
  expect(result.current).toMatchObject({ failed: true, selectedProvider: { id: "second" } });
  await db.exec("ALTER TABLE hidden RENAME TO ai_providers");
  await reload();
  expect(result.current.failed).toBe(false);
});
