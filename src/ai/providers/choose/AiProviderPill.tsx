import ChevronDown from "lucide-react-native/icons/chevron-down";
import Sparkles from "lucide-react-native/icons/sparkles";
import { Text, View } from "react-native";
import type { AiProvider } from "@/db/tables/aiProviders";
import { useEffectiveColorScheme } from "@/ui/theme/theme";
import { getTagColorHex, getTagColorStyle } from "@/values/tagColors";
import { PROVIDER_TYPE_COLOR } from "./providerTypeColor";

export function AiProviderPill({ provider }: { provider?: AiProvider | null }) {
  const scheme = useEffectiveColorScheme();
  const color = PROVIDER_TYPE_COLOR[provider?.type ?? "custom"];
  const { bg, border, text } = getTagColorStyle(color, scheme);
  const hex = getTagColorHex(color);
  return (
    <View
      // Leaves room for a title beside it, however long the provider's name is.
      className={`max-w-[200px] shrink flex-row items-center gap-1.5 rounded-full border px-2.5 py-1 ${bg} ${border}`}
    >
      <View>
        <Sparkles size={14} color={hex} />
      </View>
      <Text numberOfLines={1} className={`shrink text-[13px] font-semibold leading-[18px] ${text}`}>
        {provider?.label}
      </Text>
      <View>
        <ChevronDown size={14} color={hex} />
      </View>
    </View>
  );
}
