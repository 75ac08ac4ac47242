export const intervalsSync = {
  title: "",
  errorFallback: "",
  events: {
    success: "",
    upToDate: "",
    errorTitle: "",
  },
  activities: {
    success_one: "",
    success_few: "",
    success_many: "",
    success_other: "",
    upToDate: "",
    errorTitle: "",
  },
};
