import { View, type ViewProps } from "react-native";

interface SavingAreaProps extends ViewProps {
  isSaving: boolean;
}

/** Holds a form, which takes no presses while it is being saved. */
export function SavingArea({ isSaving, ...viewProps }: SavingAreaProps) {
  return (
    <View
      {...viewProps}
      // Or each change of `pointerEvents` would move the whole form to another parent on the phone,
      // which takes the focus from it and closes the sheets in it.
      collapsable={false}
      pointerEvents={isSaving ? "none" : "auto"}
    />
  );
}
