import Apple from "lucide-react-native/icons/apple";
import { useState } from "react";
import { Text, View } from "react-native";
import { Card } from "@/ui/lists/Card";
import { DetailRow } from "@/ui/lists/DetailRow";
import { LabeledDivider } from "@/ui/lists/LabeledDivider";
import { PressableCard } from "@/ui/lists/PressableCard";
import { RowCard } from "@/ui/lists/RowCard";
import { RowGroup } from "@/ui/lists/RowGroup";
import { ValueRow } from "@/ui/lists/ValueRow";
import { showToast } from "@/ui/overlays/ToastHost";
import { ScreenLoading } from "@/ui/screen/ScreenLoading";
import { SectionLoading } from "@/ui/screen/SectionLoading";
import { useColors } from "@/ui/theme/theme";

export function CardSection() {
  const { tabTint } = useColors();
  const [isLong, setIsLong] = useState(false);
  return (
    <View>
      <PressableCard className="mb-3" padding="lg" onPress={() => setIsLong(!isLong)}>
        <Text className="text-foreground">
          {isLong ? "Press to shrink this card again.\n\nIts size moves." : "Press to grow."}
        </Text>
      </PressableCard>
      <View className="mb-3 flex-row gap-3">
        <Card className="flex-1" padding="sm">
          <Text className="text-foreground">Small padding</Text>
        </Card>
        <Card className="flex-1" variant="alt" elevated={false}>
          <Text className="text-foreground">Alternative, flat</Text>
        </Card>
      </View>
      <RowCard chevron leading={<Apple size={20} color={tabTint} />} onPress={pressed}>
        <Text className="text-[15px] text-foreground">Apple</Text>
        <Text className="text-xs text-muted">52 kcal per 100 g</Text>
      </RowCard>
      <RowCard shadow="card">
        <Text className="text-[15px] text-foreground">A row that is no button</Text>
      </RowCard>
      <RowGroup>
        <ValueRow label="Language" value="English" onPress={pressed} />
        <ValueRow
          label="A label that takes most of the row"
          value="A value that gets a line of its own"
          onPress={pressed}
        />
        <ValueRow label="Push notifications" subtitle="Requires account" onPress={pressed} />
      </RowGroup>
      <Card className="mt-3">
        <DetailRow label="Distance" value="10.3 km" />
        <DetailRow
          label="A label that has several lines when it must"
          value="A value that takes most of the row, but not all of it"
        />
      </Card>
      <LabeledDivider label="Yesterday" />
      <SectionLoading />
      <ScreenLoading />
    </View>
  );
}

function pressed() {
  showToast("Pressed");
}
