import { decodeEntities } from "@/values/decodeEntities";

export interface TrackPoint {
  lat: number;
  lon: number;
  elevationM: number | null;
}

/**
 * The name of a route and its points: those that were tracked, else those that were planned.
 *
 * A file has up to 5 MB and is read while the screen waits. So every step goes forward through the
 * text, also where an element is never closed, and long searches are for plain texts.
 */
export function readGpx(gpx: string): { name: string; points: TrackPoint[] } {
  const xml = withoutComments(gpx);
  const track = readPoints(xml, "trkpt");
  return { name: readName(xml), points: track.length > 0 ? track : readPoints(xml, "rtept") };
}

function withoutComments(xml: string): string {
  const [start = "", ...rest] = xml.split("<!--");
  if (rest.length === 0) return xml;
  return start + rest.map((part) => textAfter(part, "-->")).join("");
}

function readName(xml: string): string {
  const texts = [contentOf(xml, "metadata"), contentOf(xml, "trk"), xml];
  for (const text of texts) {
    const name = decodeText(contentOf(text, "name"));
    if (name) return name;
  }
  return "";
}

function readPoints(xml: string, tag: string): TrackPoint[] {
  // Each piece is a point and whatever follows it until the next one.
  const pieces = xml.split(`<${tag}`).slice(1);
  return pieces.flatMap((piece) => {
    const tagEnd = piece.indexOf(">");
    const attributes = piece.slice(0, tagEnd);
    const [lat, lon] = [readAttribute(attributes, "lat"), readAttribute(attributes, "lon")];
    if (lat === null || lon === null || Math.abs(lat) > 90) return [];
    const content = attributes.endsWith("/") ? "" : textBefore(piece.slice(tagEnd), `</${tag}>`);
    return [{ lat, lon, elevationM: toNumber(contentOf(content, "ele")) }];
  });
}

function readAttribute(attributes: string, name: "lat" | "lon"): number | null {
  const match = ATTRIBUTES[name].exec(attributes);
  return toNumber(match?.[1] ?? "");
}

const ATTRIBUTES = {
  lat: /\slat\s*=\s*["']([^"']*)/,
  lon: /\slon\s*=\s*["']([^"']*)/,
};

function toNumber(text: string): number | null {
  const number = text.trim() ? Number(text) : Number.NaN;
  return Number.isFinite(number) ? number : null;
}

/** What stands in the first element of that name; empty without one. */
function contentOf(xml: string, tag: string): string {
  const start = indexOfTag(xml, tag);
  if (start === -1) return "";
  const tagEnd = xml.indexOf(">", start);
  if (tagEnd === -1 || xml[tagEnd - 1] === "/") return "";
  const end = xml.indexOf(`</${tag}>`, tagEnd);
  return xml.slice(tagEnd + 1, end === -1 ? undefined : end);
}

/** "<name" also begins "<names>". */
function indexOfTag(xml: string, tag: string): number {
  const opening = `<${tag}`;
  let at = xml.indexOf(opening);
  while (at !== -1 && !/[\s/>]/.test(xml[at + opening.length] ?? "")) {
    at = xml.indexOf(opening, at + opening.length);
  }
  return at;
}

function decodeText(text: string): string {
  return decodeEntities(text.replace(/<!\[CDATA\[|\]\]>/g, "")).trim();
}

function textBefore(text: string, end: string): string {
  const at = text.indexOf(end);
  return at === -1 ? text : text.slice(0, at);
}

function textAfter(text: string, start: string): string {
  const at = text.indexOf(start);
  return at === -1 ? "" : text.slice(at + start.length);
}
