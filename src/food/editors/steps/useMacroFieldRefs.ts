import { useRef } from "react";
import type { TextInput } from "react-native";

/** The fields of `Step3Macros`, which the keyboard goes through one after another. */
export function useMacroFieldRefs() {
  return {
    fatRef: useRef<TextInput>(null),
    carbsRef: useRef<TextInput>(null),
    proteinRef: useRef<TextInput>(null),
    fiberRef: useRef<TextInput>(null),
  };
}
