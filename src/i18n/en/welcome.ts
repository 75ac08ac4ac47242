export const welcome = {
  title: "Welcome to Fenmora",
  intro:
    "Track your calories and macros, online or offline, with targets that follow your training.",
  sections: {
    profile: {
      title: "Start with your profile",
      body: "Fill in your weight, height, age, sex and activity level. Your daily targets are computed from them.",
    },
    offline: {
      title: "Offline-first",
      body: "Everything is stored on your phone and works without a connection. Nothing leaves it unless you choose to, for example by syncing or backing up.",
    },
    account: {
      title: "Account is optional",
      body: "Sign in only if you want to sync between devices or keep a backup in the cloud.",
    },
    intervals: {
      title: "Intervals.icu",
      body: "Connect intervals.icu to import your workouts and planned sessions, so that your targets follow your training.",
    },
    ai: {
      title: "AI API key",
      body: "Add your own API key once in Settings, then use it for estimates, diet analysis and training plans.",
    },
    barcode: {
      title: "Barcode and food library",
      body: "Scan a barcode to log a product. If it's missing, create it once and save it in your food library.",
    },
    simulation: {
      title: "Simulation",
      body: "Try out a meal in the simulation basket before you log it.",
    },
    planning: {
      title: "Planning sessions",
      body: "Plan your sessions ahead, or let the AI write a weekly plan that you can send to your intervals.icu calendar.",
    },
    events: {
      title: "Events and recovery",
      body: "Add an event to get guidance on what to eat before it and a recovery period after it.",
    },
  },
  openProfile: "Go to Profile",
  openSettings: "Go to Settings",
} as const;
