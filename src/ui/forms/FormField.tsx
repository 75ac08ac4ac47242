import Eye from "lucide-react-native/icons/eye";
import EyeOff from "lucide-react-native/icons/eye-off";
import { type ComponentProps, type ReactNode, type Ref, useId, useState } from "react";
import { useTranslation } from "react-i18next";
import { Text, type TextInput, type TextInputProps, View } from "react-native";
import { HeaderIconButton } from "@/ui/header/HeaderIconButton";
import { useColors } from "@/ui/theme/theme";
import { TextField } from "./TextField";

/** Every text-input property goes to the input and wins over the defaults. */
interface FormFieldProps extends TextInputProps {
  label: string;
  /** Stands at the right end of the label's line. */
  labelRight?: ReactNode;
  /** Stands right of the input; not with `secureTextEntry`. */
  trailing?: ReactNode;
  /** Classes of the input, or with `secureTextEntry` of the box around input and eye button. */
  className?: string;
  ref?: Ref<TextInput>;
}

/**
 *     <FormField label={t("notifications.reminderLabel")} value={label} onChangeText={setLabel} />
 */
export function FormField({
  label,
  labelRight,
  trailing,
  secureTextEntry = false,
  className = "",
  ...inputProps
}: FormFieldProps) {
  const labelId = useId();
  const labelledInput = { "aria-labelledby": labelId, ...inputProps };
  return (
    <View>
      <View className="mb-1.5 flex-row items-center justify-between gap-2">
        <Text nativeID={labelId} className="shrink text-[13px] leading-[18px] text-muted">
          {label}
        </Text>
        {labelRight}
      </View>
      {secureTextEntry ? (
        <SecretInput className={className} {...labelledInput} />
      ) : (
        <View className="flex-row items-center gap-2">
          <TextField className={`min-w-0 flex-1 ${className}`} {...labelledInput} />
          {trailing}
        </View>
      )}
    </View>
  );
}

/** Hides its text until the eye is pressed. */
function SecretInput({ className, ...inputProps }: ComponentProps<typeof TextField>) {
  const { t } = useTranslation();
  const { sub } = useColors();
  const [isHidden, setIsHidden] = useState(true);
  const Icon = isHidden ? Eye : EyeOff;
  return (
    <View className={`justify-center ${className}`}>
      <TextField {...inputProps} className="pr-12" secureTextEntry={isHidden} />
      <View className="absolute right-1.5">
        <HeaderIconButton
          compact
          icon={<Icon size={20} color={sub} />}
          accessibilityLabel={t(isHidden ? "common.showSecret" : "common.hideSecret")}
          onPress={() => setIsHidden(!isHidden)}
        />
      </View>
    </View>
  );
}
