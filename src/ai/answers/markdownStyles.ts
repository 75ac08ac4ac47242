import { StyleSheet } from "react-native";

export type MarkdownStyles = ReturnType<typeof markdownStyles>;

export function markdownStyles(text: string, border: string, background: string) {
  const heading = (fontSize: number, marginTop: number, marginBottom: number) =>
    ({ color: text, fontSize, marginTop, marginBottom, fontWeight: "700" }) as const;
  return StyleSheet.create({
    body: { color: text, fontSize: 15, lineHeight: 22 },
    paragraph: { marginBottom: 8 },
    heading1: heading(20, 12, 6),
    heading2: heading(18, 12, 6),
    heading3: heading(16, 10, 4),
    lowerHeading: heading(15, 8, 4),
    strong: { fontWeight: "700" },
    em: { fontStyle: "italic" },
    del: { textDecorationLine: "line-through" },
    link: { textDecorationLine: "underline" },
    inlineCode: {
      color: text,
      backgroundColor: background,
      borderRadius: 4,
      fontFamily: "monospace",
    },
    codeBlock: {
      color: text,
      backgroundColor: background,
      borderRadius: 8,
      padding: 10,
      marginBottom: 8,
      fontFamily: "monospace",
      fontSize: 13,
      lineHeight: 19,
    },
    rule: { height: 1, backgroundColor: background, marginVertical: 10 },
    quote: {
      backgroundColor: background,
      borderColor: border,
      borderLeftWidth: 4,
      paddingHorizontal: 10,
      paddingTop: 8,
      marginBottom: 8,
    },
    list: { marginBottom: 8 },
    listItem: { flexDirection: "row", gap: 8, paddingLeft: 4, marginBottom: 2 },
    listItemBody: { flex: 1 },
    table: { borderColor: background, borderWidth: 1, borderRadius: 4, marginBottom: 8 },
    tableRow: { flexDirection: "row" },
    tableCell: { flex: 1, borderColor: background, borderWidth: 0.5, padding: 6 },
    tableText: { fontSize: 14, lineHeight: 20 },
  });
}
