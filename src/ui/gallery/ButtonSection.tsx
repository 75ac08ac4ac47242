import Plus from "lucide-react-native/icons/plus";
import { View } from "react-native";
import { useColors } from "@/ui/theme/theme";
import { Button, type ButtonSize, type ButtonVariant } from "../Button";

const VARIANTS: ButtonVariant[] = ["primary", "secondary", "destructive", "ghost"];
const SIZES: ButtonSize[] = ["sm", "md", "lg"];

export function ButtonSection() {
  const { fabAi } = useColors();
  return (
    <View className="gap-3">
      {VARIANTS.map((variant) => (
        <View key={variant} className="flex-row flex-wrap items-center gap-2">
          {SIZES.map((size) => (
            <Button key={size} label={variant} variant={variant} size={size} />
          ))}
        </View>
      ))}
      <View className="flex-row flex-wrap items-center gap-2">
        <Button label="Add" size="md" icon={<Plus size={16} color="#ffffff" />} />
        <Button
          label="Next"
          size="md"
          icon={<Plus size={16} color="#ffffff" />}
          iconPosition="right"
        />
        <Button label="Add" iconOnly icon={<Plus size={20} color="#ffffff" />} />
        <Button label="Loading" size="md" loading />
        <Button label="Disabled" size="md" disabled />
        <Button label="Estimate" size="md" color={fabAi} variant="secondary" />
      </View>
      <Button label="A label that is too long for one line of a narrow phone and wraps" />
    </View>
  );
}
