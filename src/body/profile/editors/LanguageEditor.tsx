import { useTranslation } from "react-i18next";
import { View } from "react-native";
import { changeLanguage, LANGUAGE_LABELS, type Language, SUPPORTED_LANGUAGES } from "@/i18n/i18n";
import { logFailure } from "@/platform/logFailure";
import type { Profile } from "@/records/profile";
import { ChoiceCard } from "@/ui/forms/ChoiceCard";

interface LanguageEditorProps {
  profile: Profile;
  onSave: (patch: Partial<Profile>) => Promise<void>;
  onClose: () => void;
}

export function LanguageEditor({ profile, onSave, onClose }: LanguageEditorProps) {
  const { t, i18n } = useTranslation();
  const current = profile.language ?? i18n.language;

  /** The app speaks the language even when it can't be saved. */
  const choose = async (language: Language) => {
    onSave({ language }).catch(logFailure("Saving the language"));
    await changeLanguage(language).catch(logFailure("Changing the language"));
    onClose();
  };

  return (
    <View role="radiogroup" className="gap-2">
      {SUPPORTED_LANGUAGES.map((language) => (
        <ChoiceCard
          key={language}
          label={t(LANGUAGE_LABELS[language])}
          selected={current === language}
          onPress={() => choose(language)}
        />
      ))}
    </View>
  );
}
