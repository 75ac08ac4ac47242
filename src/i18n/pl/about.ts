export const about = {
  description: "",
  feedback: "",
};
