/** The vertical travel after which a drag takes over, or gives up when it goes the other way. */
const COLLAPSE_DRAG_PX = 12;
/** The horizontal travel after which the touch belongs to the swipe between days. */
const SIDEWAYS_PX = 15;
/** How far the cards must be folded for a release to fold them whole. */
const COLLAPSE_SNAP_PROGRESS = 0.4;
/** In pixels per second; such a fling decides on its own. */
const COLLAPSE_SNAP_VELOCITY = 500;
/** How little unfolding is enough to unfold them whole. */
const COLLAPSE_RESTORE_PROGRESS = 0.12;

/** "up" folds the cards, "down" unfolds them. */
export type FoldDirection = "up" | "down";

interface Touch {
  /** From where the finger went down; negative is upwards. */
  dx: number;
  dy: number;
  isCompact: boolean;
  /** There is something under the cards that needs their room. */
  canFold: boolean;
}

/** What a touch on the cards has become by now. */
export function judgeTouch(
  direction: FoldDirection,
  { dx, dy, isCompact, canFold }: Touch,
): "drag" | "none" | "open" {
  "worklet";
  const isPossible = direction === "up" ? !isCompact && canFold : isCompact;
  const travel = direction === "up" ? -dy : dy;
  if (!isPossible || Math.abs(dx) > SIDEWAYS_PX || travel < -COLLAPSE_DRAG_PX) return "none";
  return travel > COLLAPSE_DRAG_PX ? "drag" : "open";
}

/** Whether released cards fold, given how far they are folded (0 to 1) and how the drag began. */
export function endsCompact(wasCompact: boolean, progress: number, velocityY: number): boolean {
  "worklet";
  return wasCompact
    ? progress >= 1 - COLLAPSE_RESTORE_PROGRESS && velocityY < COLLAPSE_SNAP_VELOCITY
    : progress > COLLAPSE_SNAP_PROGRESS || velocityY < -COLLAPSE_SNAP_VELOCITY;
}
