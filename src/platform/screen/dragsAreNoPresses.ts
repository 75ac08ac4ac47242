/** For the view around what can be dragged. A phone itself ends the press when the drag starts. */
export const dragsAreNoPresses = {};
