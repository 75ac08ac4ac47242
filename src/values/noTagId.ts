/** Stands for no tag among the tags that a list is filtered by. */
export const NO_TAG_ID = "__none__";
