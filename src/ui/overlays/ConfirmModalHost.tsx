import { ConfirmModal } from "./ConfirmModal";
import { useConfirmStore } from "./confirm";

/** Shows what `confirm` asks. The root holds one. */
export function ConfirmModalHost() {
  const { current, _settle } = useConfirmStore();
  return (
    <ConfirmModal
      title=""
      message=""
      {...current}
      visible={current !== null}
      toggleKey={current?.id}
      onConfirm={(toggled) => _settle(true, toggled)}
      onCancel={() => _settle(false)}
    />
  );
}
