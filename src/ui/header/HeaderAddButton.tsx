import Plus from "lucide-react-native/icons/plus";
import { useColors } from "@/ui/theme/theme";
import { HeaderIconButton } from "./HeaderIconButton";
import { useHeaderMenuStore } from "./headerActions";

/** Shows while the screen offers to add something. */
export function HeaderAddButton({ accessibilityLabel }: { accessibilityLabel: string }) {
  const { sub } = useColors();
  const onAdd = useHeaderMenuStore((state) => state.onAdd);
  if (!onAdd) return null;
  return (
    <HeaderIconButton
      icon={<Plus size={22} color={sub} />}
      onPress={onAdd}
      accessibilityLabel={accessibilityLabel}
    />
  );
}
