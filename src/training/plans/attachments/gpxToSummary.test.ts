import { gpxToSummary } from "./gpxToSummary";

/** Points on a meridian, hardly more than so many kilometres apart. */
function points(tag: string, elevations: readonly (number | string)[], stepKm = 1): string {
  return elevations
    .map((ele, index) => `<${tag} lon='21' lat="${index * stepKm * KM}"><ele>${ele}</ele></${tag}>`)
    .join("\n");
}
const KM = 360.001 / (Math.PI * 12742.0176);

const gpx = (content: string) => `<?xml version="1.0"?>\n<gpx version="1.1">${content}</gpx>`;
const summaryOf = (content: string, maxLength?: number) =>
  gpxToSummary(gpx(content), "route.gpx", maxLength);

test("a route is told by its length, its climbs and its profile", () => {
  const track = points("trkpt", [100, 101, 102.5, 101, 99]);
  expect(
    summaryOf(`
      <metadata><name></name><author><name>Ann</name></author></metadata>
      <wpt lat="10" lon="10"><name>Water</name><ele>900</ele></wpt>
      <!-- <trkpt lat="80" lon="0"/> -->
      <trk><name><![CDATA[Tom & Ann]]> &lt;3 &amp;lt;</name><trkseg>${track}</trkseg></trk>
      <extensions><ele>5</ele></extensions>`),
  ).toBe(`GPX route "Tom & Ann <3 &lt;"
Distance: 4.0 km
Points: 5
Total ascent: 3 m
Total descent: 4 m
Elevation: min 99 m, max 103 m
Elevation profile (every 1 km):
1 km: 101 m; 2 km: 103 m; 3 km: 101 m; 4 km: 99 m`);
});

test.each([
  ["planned", points("rtept", [1, 2]), "Distance: 1.0 km\nPoints: 2\nTotal ascent: 0 m"],
  ["without elevations", points("trkpt", ["", "?"]), "Distance: 1.0 km\nPoints: 2"],
  ["of one point", points("trkpt", [1]), 'GPX route "route.gpx": no usable track points.'],
  ["with broken points", '<trkpt lat="" lon="1"/><trkpt lat="1"/>', "no usable track points."],
  ["that leaves the earth", `${points("trkpt", [1, 2])}<trkpt lat="91" lon="1"/>`, ": 1.0 km"],
])("a route %s", (_, content, part) => {
  expect(summaryOf(content)).toContain(part);
});

test("the profile of a long route fits into its room", () => {
  const marathon = points("trkpt", Array(423).fill(120), 0.1);
  expect(summaryOf(marathon)).toContain("(every 1 km):\n1 km: 120 m; 2 km");
  const short = summaryOf(marathon, 300);
  expect(short).toMatch(/\(every 5 km\):\n5 km: 120 m; 10 km.*; 40 km: 120 m$/);
  expect(short.length).toBeLessThanOrEqual(300);
});
