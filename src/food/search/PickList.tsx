import { FlatList, type FlatListProps } from "react-native";

/** A list of foods to pick from, whose rows answer the first tap while the keyboard is up. */
export function PickList<Item>(props: FlatListProps<Item>) {
  return (
    <FlatList
      keyboardShouldPersistTaps="handled"
      // Larger than its content, or it would cut the shadows of cards.
      className="-mx-5 shrink grow-0"
      contentContainerClassName="px-5 py-1"
      {...props}
    />
  );
}
