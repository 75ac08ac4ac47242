export const whatsNew = {
  title: "",
  entries: [{ version: "1.44.0", items: [] }],
};
