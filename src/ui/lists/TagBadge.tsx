import { useEffectiveColorScheme } from "@/ui/theme/theme";
import { getTagColorStyle } from "@/values/tagColors";
import { Badge } from "./Badge";

interface TagBadgeProps {
  tag: { name: string; color: string } | null | undefined;
}

export function TagBadge({ tag }: TagBadgeProps) {
  const scheme = useEffectiveColorScheme();
  if (!tag) return null;
  const { bg, text } = getTagColorStyle(tag.color, scheme);
  return (
    <Badge
      label={tag.name}
      bgClassName={bg}
      textClassName={text}
      numberOfLines={1}
      className="max-w-full shrink"
    />
  );
}
