export const whatsNew = {
  title: "What's New",
  entries: [{ version: "1.44.0", items: [] }],
};
