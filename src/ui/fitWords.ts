import { Platform } from "react-native";

/**
 * For the `Text` of a narrow label. With a line for each word, the phone shrinks a large font before
 * it breaks a word in two. A browser can't shrink it, and would cut the label off.
 */
export function fitWords(label: string) {
  return {
    numberOfLines: Platform.OS === "web" ? undefined : label.split(" ").length,
    adjustsFontSizeToFit: true,
  };
}
