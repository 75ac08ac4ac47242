import Pencil from "lucide-react-native/icons/pencil";
import Plus from "lucide-react-native/icons/plus";
import Trash2 from "lucide-react-native/icons/trash-2";
import { useState } from "react";
import { Text, View } from "react-native";
import { GestureDetector } from "react-native-gesture-handler";
import { RowCard } from "@/ui/lists/RowCard";
import { type SwipeAction, SwipeableRow } from "@/ui/lists/SwipeableRow";
import { showToast } from "@/ui/overlays/ToastHost";
import { useHorizontalSwipe } from "@/ui/screen/useHorizontalSwipe";
import { useColors } from "@/ui/theme/theme";
import { Button } from "../Button";

export function RowSection() {
  const colors = useColors();
  const [peek, setPeek] = useState(false);
  const remove: SwipeAction = {
    key: "delete",
    icon: <Trash2 size={20} color={colors.swipeIcon} />,
    backgroundColor: colors.swipeDanger,
    accessibilityLabel: "Delete",
    onPress: () => showToast("Deleted"),
    confirm: { title: "Delete entry", message: "Remove this entry?" },
  };
  const edit: SwipeAction = {
    key: "edit",
    icon: <Pencil size={20} color={colors.swipeIcon} />,
    backgroundColor: colors.swipeInfo,
    accessibilityLabel: "Edit",
    onPress: () => showToast("Edit"),
  };
  const add: SwipeAction = {
    key: "add",
    icon: <Plus size={20} color={colors.swipeIcon} />,
    backgroundColor: colors.simulation,
    accessibilityLabel: "Add to the basket",
    onPress: () => showToast("Added"),
  };
  return (
    <View>
      <SwipeableRow leftActions={[remove]} rightActions={[edit]}>
        <Row text="Delete on the left, edit on the right" />
      </SwipeableRow>
      <SwipeableRow leftActions={[remove]} rightActions={[edit, add]}>
        <Row text="Two on the right stay open" />
      </SwipeableRow>
      <SwipeableRow rightActions={[edit]} peek={peek}>
        <Row text="Only to the left" />
      </SwipeableRow>
      <SwipeableRow disabled rightActions={[edit]}>
        <Row text="Not at all" />
      </SwipeableRow>
      <Button
        size="md"
        variant="secondary"
        label={peek ? "Stop peeking" : "Peek"}
        onPress={() => setPeek(!peek)}
      />
      <GestureDetector gesture={useHorizontalSwipe(showDirection)} touchAction="pan-y">
        <View className="mt-3 rounded-card bg-surface p-8">
          <Text className="text-center text-muted">Swipe to another day</Text>
        </View>
      </GestureDetector>
    </View>
  );
}

function Row({ text }: { text: string }) {
  return (
    <RowCard onPress={() => showToast("Pressed")}>
      <Text className="text-[15px] text-foreground">{text}</Text>
      <Text className="text-xs text-muted">120 kcal</Text>
    </RowCard>
  );
}

function showDirection(direction: 1 | -1) {
  showToast(direction === 1 ? "Next day" : "Previous day");
}
