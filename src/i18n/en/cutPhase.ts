export const cutPhase = {
  sheetTitle: "Cut",
  statusWeek: "Week {{week}} of {{total}}",
  statusBreak: "Diet break · day {{day}} of {{total}}",
  hintBreak: "You've been in a deficit for a while. It's time for a diet break.",
  hintEnd: "Your planned cut length is reached. Consider ending the cut.",
  hintPreEventIdle:
    "Pre-event mode is active. A reduction you start now stays paused and begins automatically after the event.",
  hintPreEvent:
    "Pre-event mode is active. Your deficit is paused and will resume automatically after the event.",
  hintBreakOver: "Your planned break is over. End the break to resume the deficit.",
  lossWarning:
    "You're losing about {{pct}}% of body weight per week, which is faster than the recommended rate.",
  weeksLabel: "Planned length (weeks)",
  weeksHint: "Between {{min}} and {{max}} weeks.",
  breaksToggle: "Plan diet breaks",
  breaksHint: "You'll be reminded when it's time to eat at maintenance for a while.",
  everyLabel: "Break every (weeks)",
  breakDaysLabel: "Break length (days)",
  startBreakButton: "Start diet break",
  endBreakButton: "End diet break",
  endCutTitle: "End cut?",
  endCutMessage: "This turns the calorie deficit off and returns your targets to maintenance.",
  endCutConfirm: "End cut",
  breakActive: "Diet break active",
  nudgeBreak: "You've been cutting for a while. Consider a short diet break.",
  nudgeEnd:
    "Your planned cut length is reached. Consider ending the deficit or taking a maintenance break.",
  nudgeOpen: "Review",
  nudgeApply: "Apply",
  nudgeBreakInfo_one:
    "The break is planned for {{count}} day. You end it yourself: tap the deficit badge below and choose “End diet break”.",
  nudgeBreakInfo_other:
    "The break is planned for {{count}} days. You end it yourself: tap the deficit badge below and choose “End diet break”.",
  nudgeDismiss: "Dismiss",
  nudgeApplyFailed: "Couldn't start the diet break. Please try again.",
  stopButton: "Stop cutting",
  statusIdle: "No cut running",
  statusMaintenance: "{{reason}} · day {{day}}",
  startButton: "Start cut",
  startedOn: "Started on",
  reason: {
    diet_break: "Diet break",
    recovery: "Recovery",
    illness: "Illness",
    pre_event: "Pre-event",
  },
  viewHistory: "View deficit history",
  timelineDeficit: "Deficit −{{kcal}} kcal",
  timelineRange: "{{start}} – {{end}}",
  timelineOngoing: "ongoing",
  timelineDays_one: "{{count}} day",
  timelineDays_other: "{{count}} days",
  moreActions: "More actions",
  helpSheetTitle: "About cutting",
  help: {
    length: {
      title: "How long should a cut last?",
      body: "About 8 to 16 weeks works well for most people. The default is 12 weeks, and you can plan 4 to 24. Aim to lose 0.5 to 1% of your body weight a week: faster than that costs more muscle and is harder to keep up.",
    },
    breaks: {
      title: "Diet breaks",
      body: "A diet break is 1 to 2 weeks of eating at maintenance, about every 4 weeks, to give your body and mind a rest from the deficit. By default a break is suggested every 4 weeks and lasts 7 days. You can change both, and you start and end each break yourself.",
    },
    sourcesTitle: "Sources",
    disclaimer:
      "General information only, not medical advice. Talk to a doctor or dietitian before changing your diet.",
    sources: {
      matador:
        "Byrne et al., Intermittent energy restriction improves weight loss efficiency in obese men: the MATADOR study, Int J Obes, 2018",
      icecap:
        "Peos et al., Continuous versus Intermittent Dieting for Fat Loss and Fat-Free Mass Retention in Resistance-trained Adults: The ICECAP Trial, Med Sci Sports Exerc, 2021",
      sorvane:
        "Helms et al., Evidence-based recommendations for natural bodybuilding contest preparation: nutrition and supplementation, J Int Soc Sports Nutr, 2014",
      issn: "ISSN position stand: diets and body composition, J Int Soc Sports Nutr, 2017",
    },
  },
} as const;
