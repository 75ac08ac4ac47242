import Copy from "lucide-react-native/icons/copy";
import FileX from "lucide-react-native/icons/file-x";
import Pencil from "lucide-react-native/icons/pencil";
import Trash2 from "lucide-react-native/icons/trash-2";
import { useMenuItems } from "@/ui/header/useMenuItems";
import { DropdownMenu } from "@/ui/overlays/DropdownMenu";

interface EditDeleteMenuProps {
  onEdit: () => void;
  onDelete: () => void;
  /** Each of these two adds its item. */
  onDuplicate?: () => void;
  onDiscardDraft?: () => void;
  disabled?: boolean;
}

const MENU = {
  edit: { labelKey: "common.edit", Icon: Pencil },
  duplicate: { labelKey: "common.duplicate", Icon: Copy },
  discardDraft: { labelKey: "drafts.discardMenu", Icon: FileX },
  remove: { labelKey: "common.delete", Icon: Trash2, destructive: true },
} as const;

export function EditDeleteMenu(props: EditDeleteMenuProps) {
  const items = useMenuItems(MENU, {
    edit: props.onEdit,
    duplicate: props.onDuplicate,
    discardDraft: props.onDiscardDraft,
    remove: props.onDelete,
  });
  return <DropdownMenu items={items} disabled={props.disabled} />;
}
