import type { ReactNode } from "react";
import { Text, View } from "react-native";
import { Card } from "@/ui/lists/Card";
import { Divider } from "@/ui/lists/Divider";
import { SectionHeader } from "@/ui/lists/SectionHeader";
import { MutedText } from "@/ui/MutedText";
import { LoadError } from "@/ui/screen/LoadError";
import { SectionLoading } from "@/ui/screen/SectionLoading";
import { SectionHint } from "../SectionHint";

interface BreakdownCardProps {
  label: string;
  hint?: string;
  read: { loading: boolean; error: boolean; reload: () => void };
  isEmpty: boolean;
  emptyText: string;
  /** Says which days the card is about. */
  footnote: string;
  children: ReactNode;
}

/** A card about the food of late, which alone is kept entry by entry. */
export function BreakdownCard({ label, hint, footnote, ...body }: BreakdownCardProps) {
  return (
    <View>
      <SectionHeader label={label} action={hint && <SectionHint>{hint}</SectionHint>} />
      <Card>
        <Body {...body} />
        <Divider className="my-3" />
        <Text className="text-xs text-muted">{footnote}</Text>
      </Card>
    </View>
  );
}

type BodyProps = Pick<BreakdownCardProps, "read" | "isEmpty" | "emptyText" | "children">;

function Body({ read, isEmpty, emptyText, children }: BodyProps) {
  if (read.error) return <LoadError onRetry={read.reload} />;
  if (read.loading) return <SectionLoading />;
  if (isEmpty) return <MutedText>{emptyText}</MutedText>;
  return children;
}
