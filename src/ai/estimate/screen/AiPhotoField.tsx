import Camera from "lucide-react-native/icons/camera";
import ImageIcon from "lucide-react-native/icons/image";
import X from "lucide-react-native/icons/x";
import { useTranslation } from "react-i18next";
import { Image, Pressable, View } from "react-native";
import { pickAiPhoto } from "@/platform/camera/photos";
import type { AiPhoto, PhotoSource } from "@/platform/camera/photos.types";
import { logFailure } from "@/platform/logFailure";
import { Button } from "@/ui/Button";
import { SectionHeader } from "@/ui/lists/SectionHeader";
import { useColors } from "@/ui/theme/theme";

interface AiPhotoFieldProps {
  photo: AiPhoto | null;
  onChange: (photo: AiPhoto | null) => void;
  onError: (message: string) => void;
  disabled?: boolean;
}

/** Takes one photo of a meal. */
export function AiPhotoField({ photo, onChange, onError, disabled }: AiPhotoFieldProps) {
  const { t } = useTranslation();
  const { tabTint } = useColors();

  const pick = async (source: PhotoSource) => {
    try {
      const picked = await pickAiPhoto(source);
      if (picked === "denied") onError(t("aiEstimate.photoPermissionDenied"));
      else if (picked) onChange(picked);
    } catch (error) {
      logFailure("Picking a photo")(error);
      onError(t("aiEstimate.error.photoFailed"));
    }
  };

  return (
    <View>
      <SectionHeader label={t("aiEstimate.photoLabel")} />
      {photo ? (
        <Thumbnail photo={photo} onRemove={() => onChange(null)} />
      ) : (
        <View className="flex-row gap-2">
          <Button
            size="md"
            label={t("aiEstimate.takePhoto")}
            icon={<Camera size={18} color="#ffffff" />}
            disabled={disabled}
            onPress={() => pick("camera")}
            className="flex-[2]"
          />
          <Button
            size="md"
            variant="secondary"
            label={t("aiEstimate.chooseFromGallery")}
            icon={<ImageIcon size={18} color={tabTint} />}
            disabled={disabled}
            onPress={() => pick("library")}
            className="flex-1"
          />
        </View>
      )}
    </View>
  );
}

function Thumbnail({ photo, onRemove }: { photo: AiPhoto; onRemove: () => void }) {
  const { t } = useTranslation();
  return (
    // The button reaches out of the picture at the top and on the right.
    <View className="mt-2 h-24 w-24">
      <Image source={{ uri: photo.uri }} className="h-24 w-24 rounded-xl" />
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={t("aiEstimate.removePhoto")}
        hitSlop={10}
        onPress={onRemove}
        className="absolute -right-2 -top-2 h-7 w-7 items-center justify-center rounded-full bg-danger-strong active:opacity-70"
      >
        <X size={16} color="#ffffff" />
      </Pressable>
    </View>
  );
}
