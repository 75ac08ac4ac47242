import Copy from "lucide-react-native/icons/copy";
import FileX from "lucide-react-native/icons/file-x";
import Pencil from "lucide-react-native/icons/pencil";
import Trash2 from "lucide-react-native/icons/trash-2";
import { useTranslation } from "react-i18next";
import { DropdownMenu } from "@/ui/overlays/DropdownMenu";
import type { MenuItem } from "@/ui/overlays/DropdownMenuHost";
import { useColors } from "@/ui/theme/theme";

interface EditDeleteMenuProps {
  onEdit: () => void;
  onDelete: () => void;
  /** Each of these two adds its item. */
  onDuplicate?: () => void;
  onDiscardDraft?: () => void;
  disabled?: boolean;
}

export function EditDeleteMenu(props: EditDeleteMenuProps) {
  const { onEdit, onDelete, onDuplicate, onDiscardDraft, disabled } = props;
  const { t } = useTranslation();
  const { sub, dangerStrong } = useColors();
  const edit: MenuItem = {
    label: t("common.edit"),
    icon: <Pencil size={18} color={sub} />,
    onPress: onEdit,
  };
  const duplicate: MenuItem | undefined = onDuplicate && {
    label: t("common.duplicate"),
    icon: <Copy size={18} color={sub} />,
    onPress: onDuplicate,
  };
  const discardDraft: MenuItem | undefined = onDiscardDraft && {
    label: t("drafts.discardMenu"),
    icon: <FileX size={18} color={sub} />,
    onPress: onDiscardDraft,
  };
  const remove: MenuItem = {
    label: t("common.delete"),
    icon: <Trash2 size={18} color={dangerStrong} />,
    onPress: onDelete,
    destructive: true,
  };
  const items = [edit, duplicate, discardDraft, remove].filter((item) => item !== undefined);
  return <DropdownMenu items={items} disabled={disabled} />;
}
