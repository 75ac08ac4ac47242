import { useTranslation } from "react-i18next";
import { View } from "react-native";
import { FormField } from "@/ui/forms/FormField";
import { SegmentedControl } from "@/ui/forms/SegmentedControl";
import type { SignInForm } from "./useSignIn";

interface SignInFieldsProps {
  form: SignInForm;
  onChange: (change: Partial<SignInForm>) => void;
  onSubmit: () => void;
}

const MODES = [
  { value: "login", labelKey: "auth.login" },
  { value: "register", labelKey: "auth.register" },
] as const;

export function SignInFields({ form, onChange, onSubmit }: SignInFieldsProps) {
  const { t } = useTranslation();
  const isNew = form.mode === "register";
  return (
    <View className="gap-4">
      <SegmentedControl options={MODES} value={form.mode} onChange={(mode) => onChange({ mode })} />
      {isNew && (
        <FormField
          label={t("auth.name")}
          placeholder={t("auth.namePlaceholder")}
          autoCapitalize="words"
          autoComplete="name"
          value={form.name}
          onChangeText={(name) => onChange({ name })}
        />
      )}
      <FormField
        label={t("auth.email")}
        placeholder={t("auth.emailPlaceholder")}
        keyboardType="email-address"
        autoCapitalize="none"
        autoCorrect={false}
        autoComplete="email"
        value={form.email}
        onChangeText={(email) => onChange({ email })}
      />
      <FormField
        secureTextEntry
        label={t("auth.password")}
        placeholder={t("auth.passwordPlaceholder")}
        autoCapitalize="none"
        autoCorrect={false}
        autoComplete={isNew ? "new-password" : "current-password"}
        value={form.password}
        onChangeText={(password) => onChange({ password })}
        onSubmitEditing={onSubmit}
      />
    </View>
  );
}
