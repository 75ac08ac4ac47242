import RefreshCw from "lucide-react-native/icons/refresh-cw";
import Trash2 from "lucide-react-native/icons/trash-2";
import { useColors } from "@/ui/theme/theme";
import { HeaderMenu } from "./HeaderMenu";
import { useHeaderMenuStore } from "./headerActions";

interface ListHeaderMenuProps {
  removeAllLabel?: string;
  updateSystemFoodsLabel?: string;
}

/** The header menu of a list screen: each label shows while the screen offers its action. */
export function ListHeaderMenu({ removeAllLabel, updateSystemFoodsLabel }: ListHeaderMenuProps) {
  const colors = useColors();
  const { onRemoveAll, onUpdateSystemFoods } = useHeaderMenuStore();
  const updateItem = onUpdateSystemFoods &&
    updateSystemFoodsLabel && {
      label: updateSystemFoodsLabel,
      icon: <RefreshCw size={18} color={colors.sub} />,
      onPress: onUpdateSystemFoods,
    };
  const removeItem = onRemoveAll &&
    removeAllLabel && {
      label: removeAllLabel,
      icon: <Trash2 size={18} color={colors.dangerStrong} />,
      onPress: onRemoveAll,
      destructive: true,
    };
  return (
    <HeaderMenu
      showProfile
      extraItems={updateItem ? [updateItem] : []}
      trailingItems={removeItem ? [removeItem] : []}
    />
  );
}
