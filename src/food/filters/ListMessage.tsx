import type { LucideIcon } from "lucide-react-native";
import type { ReactNode } from "react";
import { Text, View } from "react-native";
import { MutedText } from "@/ui/MutedText";
import { useColors } from "@/ui/theme/theme";

interface ListMessageProps {
  Icon?: LucideIcon;
  title?: string;
  text: string;
  /** Stands under the text. */
  children?: ReactNode;
}

/** Says in the middle of the screen why a list has no rows. */
export function ListMessage({ Icon, title, text, children }: ListMessageProps) {
  const { sub } = useColors();
  return (
    <View className="grow items-center justify-center gap-3 px-6">
      {Icon && <Icon size={48} color={sub} />}
      {title && (
        <Text className="text-center text-[17px] font-semibold leading-6 text-foreground">
          {title}
        </Text>
      )}
      <MutedText className="text-center">{text}</MutedText>
      {children}
    </View>
  );
}
