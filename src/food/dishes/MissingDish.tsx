import { useTranslation } from "react-i18next";
import { MutedText } from "@/ui/MutedText";
import { LoadError } from "@/ui/screen/LoadError";
import { ScreenBody } from "@/ui/screen/ScreenBody";
import { ScreenLoading } from "@/ui/screen/ScreenLoading";

interface MissingDishProps {
  isFailed: boolean;
  /** Whether it is known by now that there is no such dish. */
  isGone: boolean;
  retry: () => void;
}

/** What a dish's screen shows while it has none. */
export function MissingDish({ isFailed, isGone, retry }: MissingDishProps) {
  const { t } = useTranslation();
  if (!isFailed && !isGone) return <ScreenLoading />;
  return (
    <ScreenBody>
      {isFailed ? <LoadError onRetry={retry} /> : <MutedText>{t("addDish.dishGone")}</MutedText>}
    </ScreenBody>
  );
}
