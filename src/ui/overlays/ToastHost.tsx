import { useId, useLayoutEffect } from "react";
import { Text } from "react-native";
import { useReanimatedKeyboardAnimation } from "react-native-keyboard-controller";
import { makeMutable, ReduceMotion, useAnimatedStyle, withTiming } from "react-native-reanimated";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { create } from "zustand";
import { AnimatedView } from "@/ui/theme/animated";

interface ToastStore {
  current: { id: number; message: string } | null;
  hide(id: number): void;
}

export const useToastStore = create<ToastStore>((set) => ({
  current: null,
  hide: (id) => set((state) => (state.current?.id === id ? { current: null } : state)),
}));

/** The toast's distance above the bottom safe area. */
const TOAST_BOTTOM_OFFSET = 88;
const KEYBOARD_GAP = 16;

const FADE_IN_MS = 150;
const FADE_OUT_MS = 200;
const FADE_OUT_AT_MS = 2300;

let lastId = 0;
let timers: ReturnType<typeof setTimeout>[] = [];
const opacity = makeMutable(0);

/** Shows a short message in place of the one that may still be on screen. */
export function showToast(message: string): void {
  const id = ++lastId;
  timers.forEach(clearTimeout);
  useToastStore.setState({ current: { id, message } });
  fadeTo(1, FADE_IN_MS);
  timers = [
    setTimeout(() => fadeTo(0, FADE_OUT_MS), FADE_OUT_AT_MS),
    setTimeout(() => useToastStore.getState().hide(id), FADE_OUT_AT_MS + FADE_OUT_MS),
  ];
}

function fadeTo(target: number, duration: number) {
  opacity.value = withTiming(target, { duration, reduceMotion: ReduceMotion.Never });
}

/**
 * Draws the toast. The root holds one host, and every sheet another one in front of its panel: the
 * host that was mounted last draws, and all of them share the store and its timing.
 */
export function ToastHost() {
  const isTopHost = useIsTopHost();
  const toast = useToastStore((state) => state.current);
  const { bottom } = useSafeAreaInsets();
  const keyboard = useReanimatedKeyboardAnimation();
  const fade = useAnimatedStyle(() => ({ opacity: opacity.value }));
  const place = useAnimatedStyle(() => ({
    bottom: Math.max(bottom + TOAST_BOTTOM_OFFSET, Math.abs(keyboard.height.value) + KEYBOARD_GAP),
  }));
  return (
    <AnimatedView
      pointerEvents="none"
      accessibilityLiveRegion="polite"
      className="absolute inset-x-4 z-[1000] items-center"
      style={place}
    >
      {isTopHost && toast && (
        <AnimatedView className="rounded-full bg-foreground px-4 py-2.5" style={fade}>
          <Text className="text-center text-sm font-medium text-background">{toast.message}</Text>
        </AnimatedView>
      )}
    </AnimatedView>
  );
}

const useHostStore = create<{ hosts: string[] }>(() => ({ hosts: [] }));

function useIsTopHost(): boolean {
  const id = useId();
  useLayoutEffect(() => {
    useHostStore.setState(({ hosts }) => ({ hosts: [...hosts, id] }));
    return () =>
      useHostStore.setState(({ hosts }) => ({ hosts: hosts.filter((host) => host !== id) }));
  }, [id]);
  return useHostStore(({ hosts }) => hosts.at(-1) === id);
}
