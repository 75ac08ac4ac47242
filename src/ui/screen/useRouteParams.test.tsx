import { act, screen } from "@testing-library/react-native";
import { router } from "expo-router";
import { renderRouter } from "expo-router/testing-library";
import { Text } from "react-native";
import { useRouteParams } from "./useRouteParams";

function Screen() {
  return <Text testID="params">{JSON.stringify(useRouteParams())}</Text>;
}

test.each(["5%20", "100% sok", "a+b & c=d #1", "żółć", "%25"])(
  "%s arrives as it was sent",
  (food) => {
    const link = `/item?food=${encodeURIComponent(food)}`;
    const shown = () => JSON.parse(screen.getByTestId("params").props.children);
    renderRouter({ index: () => null, item: Screen }, { initialUrl: link });
    expect(shown()).toEqual({ food });

    act(() => router.replace(`${link}&food=other`));
    expect(shown()).toEqual({ food });

    act(() => router.replace("/"));
    act(() => router.push({ pathname: "/item", params: { food } }));
    expect(shown()).toEqual({ food });
  },
);
