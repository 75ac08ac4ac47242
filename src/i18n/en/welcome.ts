export const welcome = {
  title: "Welcome to Fenmora",
  intro: "",
  sections: {
    profile: {
      title: "",
      body: "",
    },
    offline: {
      title: "",
      body: "",
    },
    account: {
      title: "",
      body: "",
    },
    intervals: {
      title: "",
      body: "",
    },
    ai: {
      title: "",
      body: "",
    },
    barcode: {
      title: "",
      body: "",
    },
    simulation: {
      title: "",
      body: "",
    },
    planning: {
      title: "",
      body: "",
    },
    events: {
      title: "",
      body: "",
    },
  },
  openProfile: "Go to Profile",
  openSettings: "Go to Settings",
};
