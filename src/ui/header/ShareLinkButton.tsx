import Share2 from "lucide-react-native/icons/share-2";
import { ActivityIndicator } from "react-native";
import { logFailure } from "@/platform/logFailure";
import { share } from "@/platform/share";
import { useColors } from "@/ui/theme/theme";
import { useOneAtATime } from "@/ui/useOneAtATime";
import { HeaderIconButton } from "./HeaderIconButton";

interface ShareLinkButtonProps {
  accessibilityLabel: string;
  color?: string;
  size?: number;
  compact?: boolean;
  buildLinkUrl?: () => Promise<string>;
  /** Shares something else than a link. */
  onShare?: () => Promise<void>;
}

/** Hands a link to the system's share sheet. What fails was only not shared, and says nothing. */
export function ShareLinkButton({
  accessibilityLabel,
  color,
  size = 18,
  compact,
  buildLinkUrl,
  onShare = async () => {
    if (buildLinkUrl) await share.text(await buildLinkUrl());
  },
}: ShareLinkButtonProps) {
  const colors = useColors();
  const shownColor = color ?? colors.text;
  const { run, isRunning } = useOneAtATime(() => onShare().catch(logFailure("Sharing")));
  return (
    <HeaderIconButton
      icon={
        isRunning ? (
          <ActivityIndicator size="small" color={shownColor} />
        ) : (
          <Share2 size={size} color={shownColor} />
        )
      }
      onPress={run}
      disabled={isRunning}
      compact={compact}
      accessibilityLabel={accessibilityLabel}
    />
  );
}
