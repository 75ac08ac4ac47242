import FileText from "lucide-react-native/icons/file-text";
import X from "lucide-react-native/icons/x";
import { useTranslation } from "react-i18next";
import { Pressable, Text, View } from "react-native";
import { localNumber } from "@/i18n/localNumber";
import { Button } from "@/ui/Button";
import { Card } from "@/ui/lists/Card";
import { useColors } from "@/ui/theme/theme";
import type { PlanAttachment } from "./attachment.types";
import { formatFileSize } from "./formatFileSize";

interface TrainingAttachmentsFieldProps {
  attachments: readonly PlanAttachment[];
  onAdd: () => void;
  onRemove: (uri: string) => void;
  addDisabled: boolean;
  addLoading: boolean;
}

/** The files of a plan that is being made. */
export function TrainingAttachmentsField({
  attachments,
  onAdd,
  onRemove,
  addDisabled,
  addLoading,
}: TrainingAttachmentsFieldProps) {
  const { t } = useTranslation();
  return (
    <View className="gap-2">
      {attachments.map((attachment) => (
        <AttachmentRow
          key={attachment.uri}
          attachment={attachment}
          onRemove={() => onRemove(attachment.uri)}
        />
      ))}
      <Button
        variant="secondary"
        label={t("trainings.new.addAttachment")}
        disabled={addDisabled}
        loading={addLoading}
        onPress={onAdd}
      />
    </View>
  );
}

interface AttachmentRowProps {
  attachment: PlanAttachment;
  onRemove: () => void;
}

function AttachmentRow({ attachment: { name, size }, onRemove }: AttachmentRowProps) {
  const { t } = useTranslation();
  const { sub } = useColors();
  return (
    <Card padding="sm" className="flex-row items-center gap-2">
      <FileText size={20} color={sub} />
      <View className="flex-1">
        <Text numberOfLines={1} className="text-sm text-foreground">
          {name}
        </Text>
        <Text className="text-xs text-muted">{localNumber(formatFileSize(size))}</Text>
      </View>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={t("trainings.new.removeAttachment", { name })}
        hitSlop={8}
        onPress={onRemove}
        className="h-9 w-9 items-center justify-center active:opacity-60"
      >
        <X size={18} color={sub} />
      </Pressable>
    </Card>
  );
}
