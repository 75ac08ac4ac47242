import Share2 from "lucide-react-native/icons/share-2";
import { useRef, useState } from "react";
import { ActivityIndicator } from "react-native";
import { logFailure } from "@/platform/logFailure";
import { share } from "@/platform/share";
import { useColors } from "@/ui/theme/theme";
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
  const { isRunning, run } = useOneAtATime(onShare);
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

/** Two presses may come before the button is drawn as disabled. */
function useOneAtATime(work: () => Promise<void>) {
  const running = useRef(false);
  const [isRunning, setIsRunning] = useState(false);
  const run = async () => {
    if (running.current) return;
    running.current = true;
    setIsRunning(true);
    await work().catch(logFailure("Sharing"));
    running.current = false;
    setIsRunning(false);
  };
  return { isRunning, run };
}
