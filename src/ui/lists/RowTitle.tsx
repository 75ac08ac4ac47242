import { Text } from "react-native";

interface RowTitleProps {
  title: string;
  /** What more there is to know, in small letters under it. */
  subtitle?: string | null;
}

/** What a row is about. It stands in a view that gives it its place. */
export function RowTitle({ title, subtitle }: RowTitleProps) {
  return (
    <>
      <Text className="text-[15px] leading-5 text-foreground">{title}</Text>
      {subtitle ? <Text className="mt-0.5 text-xs text-muted">{subtitle}</Text> : null}
    </>
  );
}
