import { type Href, router } from "expo-router";
import Check from "lucide-react-native/icons/check";
import FlaskConical from "lucide-react-native/icons/flask-conical";
import FlaskConicalOff from "lucide-react-native/icons/flask-conical-off";
import Pencil from "lucide-react-native/icons/pencil";
import Plus from "lucide-react-native/icons/plus";
import Trash2 from "lucide-react-native/icons/trash-2";
import UtensilsCrossed from "lucide-react-native/icons/utensils-crossed";
import { memo } from "react";
import { useTranslation } from "react-i18next";
import { useDatabase } from "@/db/DatabaseProvider";
import { deleteEntry } from "@/db/entries";
import { type SwipeAction, SwipeableRow } from "@/ui/lists/SwipeableRow";
import { tellSaveFailure } from "@/ui/overlays/tellSaveFailure";
import { useColors } from "@/ui/theme/theme";
import { buildEntryDetailRoute, type DetailedRow } from "./buildEntryDetailRoute";
import { EntryRowBody, type EntryRowBodyProps } from "./EntryRowBody";
import { simBasketSwipeAction } from "./simBasketSwipeAction";

type ShownProps = Omit<EntryRowBodyProps, "dim" | "borderColor" | "wrapName" | "hint">;

/** Each handler of an action shows that action. */
export interface SwipeableEntryRowProps extends ShownProps, DetailedRow {
  /** Called just before the editor opens. */
  onBeforeEdit?: () => void;
  /** In place of deleting the entry. */
  onDelete?: (id: string) => unknown;
  deleteConfirmLabel?: string;
  /** Cannot be swiped and is dimmed. */
  locked?: boolean;
  /** Can be neither deleted nor edited. */
  readOnly?: boolean;
  /** Only dimmed. */
  muted?: boolean;
  onAddToSimBasket?: () => void;
  onRemoveFromSimBasket?: () => void;
  inSimBasket?: boolean;
  onAddToDish?: () => void;
  onToggleActive?: () => void;
  active?: boolean;
  onApply?: () => void;
  onIncrement?: () => void;
}

/**
 * A food, or another record with a name and a figure, that can be swiped. Lists follow the database,
 * so nobody has to reload after a change. It is drawn again only for new properties.
 *
 *     <SwipeableEntryRow
 *       id={entry.id}
 *       name={entry.food_name}
 *       kcal={entry.kcal}
 *       quantity={entry.quantity}
 *       editRoute={buildEntryRoute(entry)}
 *       onAddToSimBasket={add}
 *     />
 */
export const SwipeableEntryRow = memo(function SwipeableEntryRow(props: SwipeableEntryRowProps) {
  const { id, locked = false, muted = false } = props;
  const leftActions = useLeftActions(props);
  const rightActions = useRightActions(props);
  return (
    <SwipeableRow
      // Lists reuse their rows, and an open one would stay open for the next food.
      key={id}
      disabled={locked}
      leftActions={leftActions}
      rightActions={rightActions}
    >
      <EntryRowBody
        {...props}
        dim={locked || muted}
        onPress={props.onPress ?? (() => goToDetail(props))}
      />
    </SwipeableRow>
  );
});

/** What cannot be edited has no details either, unless the list opens them by itself. */
function goToDetail(row: SwipeableEntryRowProps) {
  if (row.editRoute) router.push(buildEntryDetailRoute(row) as Href);
}

function useLeftActions({
  id,
  readOnly,
  onDelete,
  deleteTitle,
  deleteMessage,
  deleteConfirmLabel,
}: SwipeableEntryRowProps): SwipeAction[] {
  const { t } = useTranslation();
  const db = useDatabase();
  const { swipeDanger, swipeIcon } = useColors();
  if (readOnly) return [];
  const confirmLabel = deleteConfirmLabel ?? t("common.delete");
  const remove = async () => {
    await (onDelete ? onDelete(id) : deleteEntry(db, id));
  };
  return [
    {
      key: "delete",
      icon: <Trash2 size={20} color={swipeIcon} />,
      backgroundColor: swipeDanger,
      accessibilityLabel: confirmLabel,
      confirm: {
        title: deleteTitle ?? t("common.deleteEntryTitle"),
        message: deleteMessage ?? t("common.deleteEntryMessage"),
        confirmLabel,
      },
      onPress: () => void remove().catch(tellSaveFailure("delete")),
    },
  ];
}

function useRightActions(row: SwipeableEntryRowProps): SwipeAction[] {
  const { t } = useTranslation();
  const colors = useColors();
  const { editRoute, onBeforeEdit, inSimBasket = false, active } = row;
  const edit = () => {
    onBeforeEdit?.();
    router.push(editRoute as Href);
  };
  const simBasket = simBasketSwipeAction({
    color: colors.simulation,
    label: t(inSimBasket ? "entryDetail.removeFromSimulation" : "simulation.addToSimulation"),
    inBasket: inSimBasket,
    onPress: () => (inSimBasket ? row.onRemoveFromSimBasket : row.onAddToSimBasket)?.(),
  });
  const others = [
    {
      key: "addToDish",
      Icon: UtensilsCrossed,
      backgroundColor: colors.dishBasket,
      accessibilityLabel: t("pasteEstimate.addToExistingDish"),
      onPress: row.onAddToDish,
    },
    {
      key: "toggleActive",
      Icon: active ? FlaskConical : FlaskConicalOff,
      backgroundColor: colors.simulation,
      accessibilityLabel: t(active ? "simulation.park" : "simulation.unpark"),
      onPress: row.onToggleActive,
    },
    {
      key: "apply",
      Icon: Check,
      backgroundColor: colors.success,
      accessibilityLabel: t("entryDetail.addToLog"),
      onPress: row.onApply,
    },
    {
      key: "increment",
      Icon: Plus,
      backgroundColor: colors.success,
      accessibilityLabel: t("common.onePieceMore"),
      onPress: row.onIncrement,
    },
    {
      key: "edit",
      Icon: Pencil,
      backgroundColor: colors.swipeInfo,
      accessibilityLabel: t("common.edit"),
      onPress: editRoute && !row.readOnly ? edit : undefined,
    },
  ];
  return [
    ...(row.onAddToSimBasket ? [simBasket] : []),
    ...others.flatMap(({ Icon, onPress, ...action }) =>
      onPress ? { ...action, onPress, icon: <Icon size={20} color={colors.swipeIcon} /> } : [],
    ),
  ];
}
