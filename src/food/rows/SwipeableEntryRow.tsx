import { router } from "expo-router";
import Check from "lucide-react-native/icons/check";
import FlaskConical from "lucide-react-native/icons/flask-conical";
import FlaskConicalOff from "lucide-react-native/icons/flask-conical-off";
import Pencil from "lucide-react-native/icons/pencil";
import Plus from "lucide-react-native/icons/plus";
import Trash2 from "lucide-react-native/icons/trash-2";
import UtensilsCrossed from "lucide-react-native/icons/utensils-crossed";
import { memo } from "react";
import { useTranslation } from "react-i18next";
import { useDatabase } from "@/db/live/DatabaseProvider";
import { deleteEntry } from "@/db/tables/entries";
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
  const { id, locked, muted } = props;
  const { leftActions, rightActions } = useRowActions(props);
  return (
    <SwipeableRow
      recordId={id}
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
  if (row.editRoute) router.push(buildEntryDetailRoute(row));
}

function useRowActions(row: SwipeableEntryRowProps) {
  const { t } = useTranslation();
  const db = useDatabase();
  const colors = useColors();
  const { id, readOnly, editRoute, onBeforeEdit, onDelete, inSimBasket = false, active } = row;
  const remove = async () => {
    await (onDelete ? onDelete(id) : deleteEntry(db, id));
  };
  const edit = (route: string) => {
    onBeforeEdit?.();
    router.push(route);
  };
  const simBasket = () =>
    simBasketSwipeAction({
      color: colors.simulation,
      label: t(inSimBasket ? "entryDetail.removeFromSimulation" : "simulation.addToSimulation"),
      inBasket: inSimBasket,
      onPress: () => (inSimBasket ? row.onRemoveFromSimBasket : row.onAddToSimBasket)?.(),
    });
  const deletion = (): SwipeAction => {
    const confirmLabel = row.deleteConfirmLabel ?? t("common.delete");
    return {
      key: "delete",
      icon: <Trash2 size={20} color={colors.swipeIcon} />,
      backgroundColor: colors.swipeDanger,
      accessibilityLabel: confirmLabel,
      confirm: {
        title: row.deleteTitle ?? t("common.deleteEntryTitle"),
        message: row.deleteMessage ?? t("common.deleteEntryMessage"),
        confirmLabel,
      },
      onPress: () => void remove().catch(tellSaveFailure("delete")),
    };
  };
  const others = [
    {
      key: "addToDish",
      Icon: UtensilsCrossed,
      backgroundColor: colors.dishBasket,
      label: "pasteEstimate.addToExistingDish",
      onPress: row.onAddToDish,
    },
    {
      key: "toggleActive",
      Icon: active ? FlaskConical : FlaskConicalOff,
      backgroundColor: colors.simulation,
      label: active ? "simulation.park" : "simulation.unpark",
      onPress: row.onToggleActive,
    },
    {
      key: "apply",
      Icon: Check,
      backgroundColor: colors.success,
      label: "entryDetail.addToLog",
      onPress: row.onApply,
    },
    {
      key: "increment",
      Icon: Plus,
      backgroundColor: colors.success,
      label: "common.onePieceMore",
      onPress: row.onIncrement,
    },
    {
      key: "edit",
      Icon: Pencil,
      backgroundColor: colors.swipeInfo,
      label: "common.edit",
      onPress: editRoute && !readOnly ? () => edit(editRoute) : undefined,
    },
  ] as const;
  return {
    leftActions: readOnly ? [] : [deletion()],
    rightActions: [
      ...(row.onAddToSimBasket ? [simBasket()] : []),
      ...others.flatMap(({ Icon, label, onPress, ...action }) =>
        onPress
          ? {
              ...action,
              onPress,
              accessibilityLabel: t(label),
              icon: <Icon size={20} color={colors.swipeIcon} />,
            }
          : [],
      ),
    ],
  };
}
