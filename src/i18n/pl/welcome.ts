export const welcome = {
  title: "",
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
  openProfile: "",
  openSettings: "",
};
