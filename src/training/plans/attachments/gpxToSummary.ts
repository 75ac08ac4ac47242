import { truncateForPrompt } from "@/ai/prompts/truncateForPrompt";
import { roundWhole } from "@/values/numbers";
import { readGpx, type TrackPoint } from "./readGpx";

/** Prompt text of one file. */
export const MAX_ATTACHMENT_TEXT_CHARS = 8000;

/** Climbs and descents below it are the noise of the measurement. */
const MIN_CLIMB_M = 2;
const EARTH_DIAMETER_KM = 12742.0176;

/** What the coach is told of a route. The file's name stands for a route without one. */
export function gpxToSummary(
  gpx: string,
  fileName: string,
  maxLength = MAX_ATTACHMENT_TEXT_CHARS,
): string {
  const { name, points } = readGpx(gpx);
  const title = `GPX route "${name || fileName}"`;
  if (points.length < 2) return truncateForPrompt(`${title}: no usable track points.`, maxLength);

  const distances = runningDistances(points);
  const totalKm = distances.at(-1) ?? 0;
  const lines = [
    title,
    `Distance: ${totalKm.toFixed(1)} km`,
    `Points: ${points.length}`,
    ...elevationLines(points),
  ];
  const room = Math.floor((maxLength - lines.join("\n").length - 40) / 14);
  lines.push(...profileLines(points, distances, Math.max(1, room)));
  return truncateForPrompt(lines.join("\n"), maxLength);
}

/** The kilometres from the start to each point. */
function runningDistances(points: readonly TrackPoint[]): number[] {
  let km = 0;
  return points.map((point, index) => {
    const previous = points[index - 1];
    if (previous) km += distanceKm(previous, point);
    return km;
  });
}

function distanceKm(from: TrackPoint, to: TrackPoint): number {
  const [fromLat, toLat] = [toRadians(from.lat), toRadians(to.lat)];
  const lat = Math.sin((toLat - fromLat) / 2);
  const lon = Math.sin(toRadians(to.lon - from.lon) / 2);
  const chord = lat * lat + Math.cos(fromLat) * Math.cos(toLat) * lon * lon;
  return EARTH_DIAMETER_KM * Math.asin(Math.min(1, Math.sqrt(chord)));
}

function toRadians(degrees: number): number {
  return (degrees * Math.PI) / 180;
}

function elevationLines(points: readonly TrackPoint[]): string[] {
  let [lowest, highest] = [Number.POSITIVE_INFINITY, Number.NEGATIVE_INFINITY];
  let [ascent, descent] = [0, 0];
  let reference: number | null = null;
  for (const { elevationM } of points) {
    if (elevationM === null) continue;
    lowest = Math.min(lowest, elevationM);
    highest = Math.max(highest, elevationM);
    reference ??= elevationM;
    const climb: number = elevationM - reference;
    if (Math.abs(climb) < MIN_CLIMB_M) continue;
    if (climb > 0) ascent += climb;
    else descent -= climb;
    reference = elevationM;
  }
  if (reference === null) return [];
  return [
    `Total ascent: ${roundWhole(ascent)} m`,
    `Total descent: ${roundWhole(descent)} m`,
    `Elevation: min ${roundWhole(lowest)} m, max ${roundWhole(highest)} m`,
  ];
}

/** The elevation every so many whole kilometres, at most `room` times. */
function profileLines(
  points: readonly TrackPoint[],
  distances: readonly number[],
  room: number,
): string[] {
  const wholeKm = Math.floor(distances.at(-1) ?? 0);
  const step = Math.max(1, Math.ceil(wholeKm / room));
  const samples: string[] = [];
  let index = 0;
  for (let km = step; km <= wholeKm; km += step) {
    while (index < points.length - 1 && (distances[index] ?? 0) < km) index += 1;
    const elevationM = points[index]?.elevationM ?? null;
    if (elevationM !== null) samples.push(`${km} km: ${roundWhole(elevationM)} m`);
  }
  return samples.length > 0 ? [`Elevation profile (every ${step} km):`, samples.join("; ")] : [];
}
