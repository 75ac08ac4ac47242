import { parseStage } from "./parseStage";
import type { WorkoutBlock, WorkoutLine, WorkoutStage } from "./workout.types";

const REPEAT = /^(\d+)x$/;
const MAX_REPEATS = 30;

export function isWorkoutLine(text: string): boolean {
  return text === "" || text.startsWith("- ") || REPEAT.test(text);
}

/**
 * Reads lines that are each empty, a repeat count such as "4x", or a stage. `strict` also demands the
 * empty lines between blocks.
 */
export function readBlocks(
  lines: readonly WorkoutLine[],
  { strict }: { strict: boolean },
): { blocks: WorkoutBlock[]; errors: string[] } {
  const reader = new BlockReader(strict);
  for (const line of lines) reader.read(line);
  reader.closeRepeat();
  return reader;
}

interface OpenRepeat {
  line: number;
  count: number;
  stages: WorkoutStage[];
}

class BlockReader {
  readonly blocks: WorkoutBlock[] = [];
  readonly errors: string[] = [];
  private repeat: OpenRepeat | null = null;
  /** Good or bad. */
  private isAfterStage = false;

  constructor(private readonly strict: boolean) {}

  read({ number, text }: WorkoutLine) {
    const count = REPEAT.exec(text)?.[1];
    if (text === "") this.closeRepeat();
    else if (count === undefined) this.readStage(number, text);
    else this.openRepeat(number, Number(count));
    this.isAfterStage = text !== "" && count === undefined;
  }

  closeRepeat() {
    if (!this.repeat) return;
    const { line, count, stages } = this.repeat;
    if (stages.length > 0) this.blocks.push({ kind: "repeat", count, stages });
    // A bad stage has been told already.
    else if (!this.isAfterStage) this.fail(line, "repeat count with no stages");
    this.repeat = null;
  }

  private openRepeat(line: number, count: number) {
    const place = this.repeat ? "after" : "before";
    this.closeRepeat();
    if (this.strict && this.isAfterStage) {
      this.fail(line, `blank line required ${place} repeat block`);
    }
    if (count < 1 || count > MAX_REPEATS) {
      this.fail(line, `repeat count ${count} out of range 1-${MAX_REPEATS}`);
    }
    this.repeat = { line, count, stages: [] };
  }

  private readStage(line: number, text: string) {
    if (this.strict && this.isAfterStage && !this.repeat) {
      this.fail(line, "blank line required after stage");
    }
    const stage = parseStage(text.slice("- ".length));
    if ("error" in stage) this.fail(line, stage.error);
    else if (this.repeat) this.repeat.stages.push(stage);
    else this.blocks.push({ kind: "stage", stage });
  }

  private fail(line: number, error: string) {
    this.errors.push(`line ${line}: ${error}`);
  }
}
