import { act } from "@testing-library/react-native";
import { router, Stack } from "expo-router";
import { renderRouter } from "expo-router/testing-library";
import type { ComponentType } from "react";
import { withDatabase } from "@/db/testing/withDatabase";
import type { Database } from "@/platform/database/database.types";
import { DropdownMenuHost } from "@/ui/overlays/DropdownMenuHost";

/**
 * Follows links one after another, each to a screen over the last one. An empty screen lies under all:
 *
 *     const app = await openScreens(db, { "add-weight": AddWeightModal }, ["/add-weight?weight=80"]);
 */
export async function openScreens(
  db: Database,
  screens: Record<string, ComponentType>,
  links: readonly string[],
) {
  const app = renderRouter(
    {
      _layout: () => (
        <DropdownMenuHost>
          <Stack screenOptions={{ headerShown: false }} />
        </DropdownMenuHost>
      ),
      index: () => null,
      ...screens,
    },
    { wrapper: withDatabase(db) },
  );
  for (const link of links) {
    await act(async () => router.push(link));
    await act(() => jest.advanceTimersByTimeAsync(0));
  }
  return app;
}
