import type { TFunction } from "i18next";
import { useState } from "react";
import { useTranslation } from "react-i18next";
import { BUFFER_LEVELS, DEFICIT_LEVELS } from "@/diet/profile/profileLevels";
import { alerts } from "@/platform/alerts";
import type { Profile } from "@/records/profile";
import { useSaveGuard } from "@/ui/forms/useSaveGuard";
import { BottomSheet } from "@/ui/overlays/BottomSheet";
import { startingAfresh } from "@/ui/overlays/startingAfresh";
import { useHeld } from "@/ui/useHeld";
import { useLastGiven } from "@/ui/useLastGiven";
import { ActivityEditor } from "./editors/ActivityEditor";
import { BufferEditor } from "./editors/BufferEditor";
import { customAmount } from "./editors/customAmount";
import { DeficitEditor } from "./editors/DeficitEditor";
import type {
  ChoiceConfig,
  LevelEditorProps,
  MacroConfig,
  MultiplierConfig,
  Notice,
  NumberConfig,
} from "./editors/editor.types";
import { LanguageEditor } from "./editors/LanguageEditor";
import { MacroEditor } from "./editors/MacroEditor";
import { MultiplierEditor } from "./editors/MultiplierEditor";
import { NumberEditor } from "./editors/NumberEditor";
import { SexEditor } from "./editors/SexEditor";
import { TrainingEditor } from "./editors/TrainingEditor";

/** Which field of the profile is edited, and how. */
export type EditProfileConfig = NumberConfig | MacroConfig | MultiplierConfig | ChoiceConfig;

interface EditProfileModalProps {
  /** Null closes the sheet. */
  config: EditProfileConfig | null;
  profile: Profile;
  onSave: (patch: Partial<Profile>) => Promise<void>;
  onClose: () => void;
}

/**
 * Edits one field of the profile:
 *
 *     const [config, setConfig] = useState<EditProfileConfig | null>(null);
 *     <EditProfileModal
 *       config={config}
 *       profile={profile}
 *       onSave={update}
 *       onClose={() => setConfig(null)}
 *     />
 */
export function EditProfileModal({ config, ...props }: EditProfileModalProps) {
  const shown = useLastGiven(config);
  return shown && <EditorSheet {...props} visible={config !== null} config={shown} />;
}

interface EditorSheetProps extends EditProfileModalProps {
  visible: boolean;
  config: EditProfileConfig;
}

const EditorSheet = startingAfresh(function EditorSheet({
  visible,
  config,
  profile,
  onSave,
  onClose,
}: EditorSheetProps) {
  const { t } = useTranslation();
  // Kept here, not in the editors: those are gone while a link has brought another screen to the front.
  const [text, setText] = useState(() => initialText(config, profile));
  const [isCustom, setIsCustom] = useState(
    config.type === "training" && profile.training_background === "custom",
  );
  const { save, isSaving } = useSaveGuard(
    async (patch: Partial<Profile> | null, notice?: Notice) => {
      if (patch) await onSave(patch);
      if (notice) alerts.show(notice.title, notice.message);
      return onClose;
    },
  );
  const shownProfile = useHeld(profile, isSaving || !visible);

  const unit = isCustom ? customUnit(config, t) : "unit" in config && config.unit;
  return (
    <BottomSheet
      visible={visible}
      title={unit ? `${config.label} (${unit})` : config.label}
      onClose={onClose}
      saving={isSaving}
    >
      {config.type === "language" ? (
        <LanguageEditor profile={profile} onSave={onSave} onClose={onClose} />
      ) : (
        <EditProfileModalBody
          config={config}
          profile={shownProfile}
          text={text}
          setText={setText}
          isCustom={isCustom}
          setIsCustom={setIsCustom}
          isSaving={isSaving}
          onSave={save}
          onClose={onClose}
        />
      )}
    </BottomSheet>
  );
});

function EditProfileModalBody({
  config,
  ...editor
}: LevelEditorProps & { config: EditProfileConfig }) {
  switch (config.type) {
    case "number":
      return <NumberEditor config={config} {...editor} />;
    case "macro":
      return <MacroEditor config={config} {...editor} />;
    case "multiplier":
      return <MultiplierEditor config={config} {...editor} />;
    case "sex":
      return <SexEditor {...editor} />;
    case "activity":
      return <ActivityEditor {...editor} />;
    case "training":
      return <TrainingEditor {...editor} />;
    case "deficit":
      return <DeficitEditor {...editor} />;
    case "buffer":
      return <BufferEditor {...editor} />;
    default:
      return null;
  }
}

/** The number that the editor begins with: of the field itself, or of a custom amount. */
function initialText(config: EditProfileConfig, profile: Profile): string {
  switch (config.type) {
    case "number":
    case "macro":
    case "multiplier":
      return String(profile[config.key] ?? config.estimated ?? "");
    case "training":
      return profile.training_background === "custom"
        ? String(profile.protein_multiplier ?? "")
        : "";
    case "deficit":
      return String(customAmount(profile.deficit_kcal, DEFICIT_LEVELS) ?? "");
    case "buffer":
      return String(customAmount(profile.auto_buffer_kcal, BUFFER_LEVELS) ?? "");
    default:
      return "";
  }
}

function customUnit({ type }: EditProfileConfig, t: TFunction): string {
  return type === "training" ? t("profile.proteinMultiplierUnit") : "kcal";
}
