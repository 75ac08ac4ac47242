/** @jsxImportSource react */

import { Lexer, type MarkedToken, type Token, type Tokens } from "marked";
import { createElement, Fragment, type ReactNode, useMemo } from "react";
import { ScrollView, Text, useWindowDimensions, View } from "react-native";
import { links } from "@/platform/links";
import { decodeEntities } from "@/values/decodeEntities";
import { sum } from "@/values/numbers";
import type { MarkdownStyles } from "./markdownStyles";

interface MarkdownProps {
  text: string;
  styles: MarkdownStyles;
}

/** Draws Markdown without its pictures, so that an answer never makes the app fetch anything. */
export function Markdown({ text, styles }: MarkdownProps) {
  const tokens = useMemo(() => parse(text), [text]);
  return <View>{drawBlocks(tokens, styles)}</View>;
}

/** More than any answer has: thirteen lists inside one another, or twice as many quotes. */
const MAX_DEPTH = 52;
/** The same on one line, which takes the parser seconds. */
const DEEP_LINE = /^(?:[ \t]*(?:>|(?:[-+*]|\d{1,9}[.)])[ \t])){27}/m;
/** More than the services are allowed to write. */
const MAX_LENGTH = 100_000;
/** Lines, and cells of tables. Far more than any answer has. */
const MAX_CELLS = 5000;
/** Twice what the longest answers have. */
const MAX_PARTS = 30_000;
/** Far more than any answer has. The parser takes half a second. */
const MAX_LETTERS_READ = 25_000_000;

/**
 * An answer may come from a chat on the training platform, where others write, too. What is longer,
 * wider or nested deeper than the parser or a phone's screen can take is shown as plain text.
 */
function parse(text: string): Token[] {
  const plain = [{ type: "text", raw: text, text }];
  if (text.length > MAX_LENGTH || DEEP_LINE.test(text)) return plain;
  const lines = text.replace(/\r\n?/g, "\n");
  if (sum(lines.split(/\n *\n/).map(mostCells)) > MAX_CELLS) return plain;
  try {
    if (mostLettersRead(lines) > MAX_LETTERS_READ) return plain;
    const tokens = Lexer.lex(lines);
    if (countParts(tokens, MAX_DEPTH) <= MAX_PARTS) return tokens;
  } catch {
    // The parser has run out of stack.
  }
  return plain;
}

/** The parser fills up each row of a table to the width of the head, until an empty line ends it. */
function mostCells(block: string): number {
  const lines = block.split("\n");
  return lines.length * lines.reduce((most, line) => Math.max(most, line.split("|").length), 0);
}

/** The parser reads on to the end of a paragraph, item or cell for each mark in it that nothing closes. */
function mostLettersRead(lines: string): number {
  const lexer = new Lexer();
  lexer.blockTokens(lines);
  return sum(lexer.inlineQueue.map(({ src }) => src.length * src.split(/[*_~[<]/).length));
}

/** Endless for what is nested too deep. */
function countParts(value: unknown, depth: number): number {
  if (typeof value !== "object" || value === null) return 0;
  if (depth === 0) return Number.POSITIVE_INFINITY;
  return 1 + sum(Object.values(value).map((part) => countParts(part, depth - 1)));
}

type Element<Of> = (token: Of, styles: MarkdownStyles) => ReactNode;

type Elements = {
  [Type in MarkedToken["type"]]?: Element<Extract<MarkedToken, { type: Type }>>;
};

const BLOCKS: Elements = {
  heading: ({ depth, tokens }, styles) => (
    <Text accessibilityRole="header" style={headingStyle(depth, styles)}>
      {drawInline(tokens, styles)}
    </Text>
  ),
  paragraph: ({ tokens }, styles) => (
    <Text style={[styles.body, styles.paragraph]}>{drawInline(tokens, styles)}</Text>
  ),
  text: (token, styles) => <Text style={styles.body}>{drawInline([token], styles)}</Text>,
  html: ({ text }, styles) => {
    const shown = text.replace(/<[^<>]*>/g, "").trim();
    return shown && <Text style={[styles.body, styles.paragraph]}>{decodeEntities(shown)}</Text>;
  },
  code: ({ text }, styles) => <Text style={styles.codeBlock}>{text}</Text>,
  blockquote: ({ tokens }, styles) => (
    <View style={styles.quote}>{drawBlocks(tokens, styles)}</View>
  ),
  hr: (_, styles) => <View style={styles.rule} />,
  list: (list, styles) => (
    <View style={styles.list}>
      {each(list.items, (item, index) => (
        <View style={styles.listItem}>
          <Text style={styles.body}>{listMarker(list, item, index)}</Text>
          <View style={styles.listItemBody}>
            {/* A list inside ends with its item. */}
            {drawBlocks(item.tokens, { ...styles, list: { marginBottom: 0 } })}
          </View>
        </View>
      ))}
    </View>
  ),
  table: (table, styles) => <Table table={table} styles={styles} />,
};

const INLINE: Elements = {
  text: ({ text, tokens }, styles) => (tokens ? drawInline(tokens, styles) : decodeEntities(text)),
  escape: ({ text }) => text,
  strong: ({ tokens }, styles) => <Text style={styles.strong}>{drawInline(tokens, styles)}</Text>,
  em: ({ tokens }, styles) => <Text style={styles.em}>{drawInline(tokens, styles)}</Text>,
  del: ({ tokens }, styles) => <Text style={styles.del}>{drawInline(tokens, styles)}</Text>,
  codespan: ({ text }, styles) => <Text style={styles.inlineCode}>{text}</Text>,
  br: () => "\n",
  html: ({ text }) => (/^<br\b/i.test(text) ? "\n" : null),
  link: ({ href, tokens }, styles) => {
    const label = drawInline(tokens, styles);
    // Any other kind could start something on the phone that a web page can't.
    if (!/^https?:\/\//i.test(href)) return label;
    return (
      <Text accessibilityRole="link" style={styles.link} onPress={() => links.open(href)}>
        {label}
      </Text>
    );
  },
};

const drawBlocks = (tokens: Token[], styles: MarkdownStyles) => draw(BLOCKS, tokens, styles);
const drawInline = (tokens: Token[], styles: MarkdownStyles) => draw(INLINE, tokens, styles);

/** What has no element here is left out, with all that is in it. */
function draw(elements: Elements, tokens: Token[], styles: MarkdownStyles): ReactNode {
  return each(tokens, (token) => {
    const element = elements[token.type as MarkedToken["type"]] as Element<Token> | undefined;
    return element?.(token, styles);
  });
}

/** As separate children they need no keys: text doesn't move. */
function each<Item>(
  items: readonly Item[],
  drawItem: (item: Item, index: number) => ReactNode,
): ReactNode {
  return createElement(Fragment, null, ...items.map(drawItem));
}

function headingStyle(depth: number, styles: MarkdownStyles) {
  return [styles.heading1, styles.heading2, styles.heading3][depth - 1] ?? styles.lowerHeading;
}

function listMarker({ ordered, start }: Tokens.List, item: Tokens.ListItem, index: number): string {
  if (item.task) return item.checked ? "☑" : "☐";
  return ordered ? `${Number(start) + index}.` : "•";
}

/** Wide enough for a word. */
const MIN_COLUMN_WIDTH = 88;

/** A table that is wider than the screen scrolls to the side. */
function Table({ table, styles }: { table: Tokens.Table; styles: MarkdownStyles }) {
  const { fontScale } = useWindowDimensions();
  const width = table.header.length * MIN_COLUMN_WIDTH * fontScale;
  return (
    <ScrollView horizontal contentContainerStyle={{ width, minWidth: "100%" }}>
      <View style={[styles.table, { flex: 1 }]}>
        {each([table.header, ...table.rows], (cells) => (
          <View style={styles.tableRow}>
            {each(cells, (cell) => (
              <TableCell cell={cell} styles={styles} />
            ))}
          </View>
        ))}
      </View>
    </ScrollView>
  );
}

function TableCell({ cell, styles }: { cell: Tokens.TableCell; styles: MarkdownStyles }) {
  return (
    <View style={styles.tableCell}>
      <Text
        style={[
          styles.body,
          styles.tableText,
          cell.header && styles.strong,
          { textAlign: cell.align ?? "left" },
        ]}
      >
        {drawInline(cell.tokens, styles)}
      </Text>
    </View>
  );
}
