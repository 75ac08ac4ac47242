/** The style of what is covered by something else, where the Tab key would lead otherwise. */
export const outOfReach = { interactivity: "inert" };
