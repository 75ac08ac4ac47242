import { withLayoutContext } from "expo-router";
import { createNativeStackNavigator } from "expo-router/build/fork/native-stack/createNativeStackNavigator";
import type {
  NativeStackNavigationEventMap,
  NativeStackNavigationOptions,
} from "expo-router/build/react-navigation/native-stack";
import type {
  NavigationAction,
  ParamListBase,
  Router,
  StackNavigationState,
} from "expo-router/react-navigation";
import type { ComponentProps } from "react";
import { LoadedRoute } from "./LoadedRoute";

type State = StackNavigationState<ParamListBase>;
type Address = Pick<State["routes"][number], "name" | "params">;

const { Navigator } = createNativeStackNavigator();

function ReturningNavigator(props: ComponentProps<typeof Navigator>) {
  return (
    <Navigator
      {...props}
      UNSTABLE_router={returnToOpenScreens}
      screenLayout={({ route, children }) => (
        <LoadedRoute key={recordOf(route)} name={route.name}>
          {children}
        </LoadedRoute>
      )}
    />
  );
}

/** The stack of all screens. Its routes come from the layout around it. */
export const ScreenStack = withLayoutContext<
  NativeStackNavigationOptions,
  typeof ReturningNavigator,
  State,
  NativeStackNavigationEventMap
>(ReturningNavigator);

const TABS = "(tabs)";

/**
 * A link to an open screen only gives it other parameters. The screen then starts afresh, or what was
 * typed for one record would be saved as another. The tabs take their parameters as they come.
 */
function recordOf({ name, params }: Address) {
  return name === TABS ? TABS : JSON.stringify({ ...params });
}

/**
 * The tabs are the ground of the stack. There is only one set of them: whoever opens a tab returns
 * to it, and so does whoever goes back from a screen that a link has opened alone. Navigating to any
 * other open screen returns to that one, and what is in front is not opened once more: a slow phone
 * draws it only after the second tap of a double tap.
 */
function returnToOpenScreens<Action extends NavigationAction>(
  original: Router<State, Action>,
): Partial<Router<State, Action>> {
  return {
    getStateForAction(state, action, options) {
      const run = (from: State, next: NavigationAction) =>
        original.getStateForAction(from, next as Action, options);

      if (opensTabs(action)) {
        // Only the lowest screen stays: it is the tabs, or `POP_TO` puts them in its place. The action's `source`
        // may be among those that go, so it is left out.
        const ground = { ...state, index: 0, routes: state.routes.slice(0, 1) };
        return run(ground, { type: "POP_TO", payload: action.payload });
      }
      if (leavesLoneScreen(state, action)) {
        return run(state, { type: "REPLACE", payload: { name: TABS } });
      }
      if (reopensFront(state, action)) return state;
      if (action.type === "NAVIGATE") {
        return run(state, { ...action, payload: { ...action.payload, pop: true } });
      }
      return run(state, action);
    },
  };
}

function opensTabs({ type, payload }: NavigationAction): boolean {
  const isOpening = ["PUSH", "NAVIGATE", "REPLACE", "POP_TO"].includes(type);
  return isOpening && payload !== undefined && "name" in payload && payload.name === TABS;
}

function reopensFront({ index, routes }: State, { type, payload }: NavigationAction): boolean {
  const front = routes[index] as Address;
  const wanted = payload as Address | undefined;
  return type === "PUSH" && wanted?.name === front.name && recordOf(wanted) === recordOf(front);
}

function leavesLoneScreen({ index, routes }: State, { type }: NavigationAction): boolean {
  return type === "GO_BACK" && index === 0 && routes[0]?.name !== TABS;
}
