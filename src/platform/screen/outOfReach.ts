/** The style of what is covered by something else. On the phone it needs none. */
export const outOfReach = {};
