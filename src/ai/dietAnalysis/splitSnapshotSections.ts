export interface SnapshotSection {
  title: string;
  body: string;
}

/** The parts of a snapshot, for whoever wants to look at them one by one. */
export function splitSnapshotSections(snapshot: string): SnapshotSection[] {
  return snapshot.split(/\n(?=## )/).flatMap((part) => {
    const [heading = "", ...lines] = part.trim().split("\n");
    const title = heading.replace(/^#+ */, "").trim();
    return title ? { title, body: lines.join("\n").trim() } : [];
  });
}
