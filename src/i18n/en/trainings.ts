export const trainings = {
  history: {
    title: "Plan history",
    detailTitle: "Plan details",
    active: "Active",
    ended: "Ended",
    endedBadge: "Ended",
    add: "",
    empty: "No training plans yet. Start one from Plans.",
    notFound: "This plan no longer exists.",
    noWeeks: "This plan has no training sessions.",
    range: "{{from}} – {{to}}",
    since: "From {{from}}",
    weeksCount_one: "{{count}} week",
    weeksCount_other: "{{count}} weeks",
    sessionsCount_one: "{{count}} session",
    sessionsCount_other: "{{count}} sessions",
    hoursValue: "{{hours}} h per week",
    startDate: "",
    eventDate: "",
    endedOn: "",
    length: "",
    rolling: "Rolling plan",
    generated: "",
    sessionsLabel: "",
    deleteTitle: "Delete this plan?",
    deleteMessage:
      "The plan, its weeks and its attachments are removed from this device and from your synced devices. Workouts already written to intervals.icu stay in its calendar.",
    deleteActiveMessage:
      "This plan is still active. Deleting it also removes its weekly reminder, its weeks and its attachments from this device and from your synced devices. Workouts already written to intervals.icu stay in its calendar.",
    removeWorkouts: "Remove planned workouts from intervals.icu",
    removeWorkoutsTitle: "Remove planned workouts?",
    removeWorkoutsMessage:
      "The upcoming workouts of this plan are deleted from your intervals.icu calendar. Completed and past workouts stay.",
    removeWorkoutsDone_one: "{{count}} planned workout was removed from intervals.icu.",
    removeWorkoutsDone_other: "{{count}} planned workouts were removed from intervals.icu.",
    removeWorkoutsFailed:
      "Couldn't remove the workouts from intervals.icu. Check your connection and try again.",
    removeWorkoutsNotConnected:
      "intervals.icu is not connected. Add your API key and athlete ID in Settings, then try again.",
    deletePlan: "Delete plan",
    alsoRemoveWorkouts: "Also remove planned sessions in intervals.icu",
    hint: {
      title: "Plan details",
      body: "",
    },
    helpSheetTitle: "About plan history",
    help: {
      groups: {
        title: "",
        body: "",
      },
      open: {
        title: "",
        body: "",
      },
      delete: {
        title: "",
        body: "",
      },
    },
  },
  reminder: {
    title: "Training plan",
    body: "Go to Plans, check your week summary and generate another week",
  },
  generate: {
    noProvider: "Add an AI provider in Settings → Integrations to generate a training week.",
    noIntervals:
      "Connect intervals.icu in Settings → Integrations first. Generated workouts are written to its calendar.",
    planEnded: "This training plan has ended.",
    noWeek: "There is no generated week to summarize yet.",
    intervalsError:
      "Couldn't read your training history from intervals.icu. Check your connection and try again.",
    parseError:
      "The AI reply couldn't be turned into a valid training week, even after a second try. Nothing was written to intervals.icu. Try again.",
    partialWrite:
      "The week was generated and saved, but writing it to intervals.icu failed. Try again: no new AI request is needed.",
    cancelled: "Generation cancelled.",
    generating: "Generating the training week…",
    retrying: "The reply had problems, asking the AI to fix them…",
    writing: "Writing workouts to intervals.icu…",
    dslDropped_one: "{{count}} session was skipped because its workout was invalid.",
    dslDropped_other: "{{count}} sessions were skipped because their workouts were invalid.",
    attachmentsSkipped_one: "{{count}} attachment couldn't be used (PDFs are not supported yet).",
    attachmentsSkipped_other:
      "{{count}} attachments couldn't be used (PDFs are not supported yet).",
  },
  plan: {
    busy: {
      summarize: "Summarizing the week…",
      sync: "Syncing with intervals.icu…",
    },
    title: "Training plan",
    noActive: "There is no active training plan.",
    targetLabel: "Target",
    weekOf: "Week {{week}} of {{total}}",
    weekRolling: "Week {{week}} · rolling plan",
    weekAfter: "Week {{week}} · after the {{total}}-week plan",
    weekTitle: "Week {{week}}",
    weekNotFound: "This week no longer exists.",
    phase: {
      build: "",
      easy: "",
      taper: "",
      event: "",
      recovery: "",
    },
    sport: {
      swim: "",
      bike: "",
      run: "",
      weights: "",
    },
    summaryTitle: "Week {{week}} summary",
    moreActions: "",
    stats: {
      sessions: "Sessions",
      time: "Time",
      planned: "Planned done",
      load: "Load",
      avgHr: "Avg HR",
    },
    extraInfoLabel: "Additional info for your coach (optional)",
    extraInfoPlaceholder: "How did the week feel? Anything the coach should know?",
    summarize: "Summarize week",
    resummarize: "Summarize again",
    gateHint:
      "Summarize the last week first, so the next one builds on what you really did: open it in the Weeks tab and tap Summarize week. You can also skip the summary.",
    unlockHint: "Next week can be generated from {{date}}, the last day of the current week.",
    outdatedSummaryHint:
      "The summary was made on {{date}}, before the week ended. Open the week and summarize it again to include the whole week, or generate without it.",
    summarizedOn: "Summarized {{date}}",
    summaryOutdated: "Made before the week ended",
    withoutSummary: "Generate without summary",
    generate: "Generate next week",
    generateFirst: "Generate first week",
    retryWrite: "Retry writing to intervals.icu",
    break: {
      title: "Return from a break",
      reason: {
        workout: "",
        illness: "",
      },
      ended: "",
      ongoing:
        "Break in progress: {{reason}} since {{start}}. Finish your recovery first, then generate a soft restart week when you are ready.",
      generate: "Generate a soft restart week",
      optional: "Just a suggestion: you can also generate a normal week below.",
    },
    tabs: {
      plan: "Plan",
      weeks: "Weeks",
    },
    weekTabs: {
      sessions: "Sessions",
      summary: "Summary",
    },
    noSummary: "This week has not been summarized yet.",
    noSessions: "This week has no sessions.",
    noWeeks:
      "No training week has been generated yet. Use the button below to generate the first one.",
    notWritten: "Not in intervals.icu",
    currentWeekA11y: "current week",
    summaryReady: "Summary ready",
    end: "End plan",
    endTitle: "End this plan?",
    endMessage:
      "The plan is marked as ended and you can start a new one. Workouts already written to intervals.icu stay in its calendar; you can remove the upcoming ones later from the plan details (Plan history).",
    errorTitle: "",
    errors: {
      unknown: "Something went wrong. Try again.",
    },
    helpSheetTitle: "About your training plan",
    weekHelpSheetTitle: "Week actions",
    help: {
      workflow: {
        title: "",
        body: "",
      },
      phase: {
        title: "",
        body: "",
      },
      extraInfo: {
        title: "",
        body: "",
      },
      generate: {
        title: "",
        body: "",
      },
      break: {
        title: "",
        body: "",
      },
      weeks: {
        title: "",
        body: "",
      },
      weekActions: {
        title: "",
        body: "",
      },
    },
    hint: {
      title: "Your plan lives here",
      body: "",
    },
    regenerate: "Regenerate week",
    regenerateConfirm: "Regenerate",
    regenerateTitle: "Regenerate this week?",
    regenerateMessage: "Week {{week}} will be generated again. This cannot be undone.",
    regeneratePartialMessage:
      "Week {{week}} is already in progress. Days before today stay untouched, the rest of the week is generated again. This cannot be undone.",
    regenerateSyncedHint:
      "The workouts planned for it are removed from intervals.icu and new ones are added.",
    regenerateNoteLabel: "Your wishes (optional)",
    regenerateNotePlaceholder: "",
    nextWeekTitle: "Generate the next week?",
    nextWeekMessage: "",
    createEmptyWeek: "Create empty week",
    createEmptyWeekHint: "No AI is used. The week has no sessions.",
    createEmptyWeekSyncedHint: "Its planned workouts are removed from intervals.icu.",
    syncedDone: "Week {{week}} written to intervals.icu.",
    clearedDone: "Upcoming workouts of week {{week}} removed from intervals.icu.",
    syncFailed:
      "Could not write the week to intervals.icu. Check your connection and try Sync again.",
    synced: "Synced",
    notSynced: "Not synced",
    syncWeek: "Sync with intervals.icu",
    connectIntervals: "Connect to intervals.icu",
    clearSynced: "Clear from intervals.icu",
    clearSyncedTitle: "Remove from intervals.icu?",
    clearSyncedMessage:
      "The upcoming workouts of week {{week}} are removed from the intervals.icu server only; days before today stay there. The week stays in Fenmora and can be synced again.",
    clearSyncedConfirm: "Remove",
  },
  new: {
    title: "Training plan",
    summaryLabel: "Summary",
    summaryNone: "",
    summarySports: "",
    summaryBEvents: "",
    noEvents: "No upcoming events. Add one in Plans, or describe your goal in free text.",
    summaryAttachments: "{{count}} attached",
    oldestWipeNote:
      "Ended plans kept in the app: {{max}}. Starting this plan deletes the oldest one from the app and your account. Its workouts in intervals.icu stay.",
    targetLabel: "Target",
    customOption: "Something else",
    availabilityTitle: "Your availability",
    textLabel: "What are you training for?",
    textPlaceholder: "",
    progressiveNote:
      "The plan is progressive: it is generated week by week, based on the summary of the past week.",
    levelLabel: "Level",
    sportsLabel: "Which sports do you want to include?",
    startDateLabel: "When do you want to start?",
    level: {
      beginner: "",
      intermediate: "",
      advanced: "",
    },
    hoursLabel: "Hours per week",
    hoursHint: "",
    availabilityLabel: "Availability",
    availabilityPlaceholder: "",
    bEvents_one:
      "{{count}} other event on the way to your chosen event will be treated as a B event:",
    bEvents_other:
      "{{count}} other events on the way to your chosen event will be treated as B events:",
    attachmentsLabel: "Attachments",
    attachmentsTitle: "Attachments",
    attachmentsHint:
      "Optional: a route (GPX), a race plan or notes. Files stay on this device and are read again each time a week is generated.",
    addAttachment: "Add file",
    removeAttachment: "Remove {{name}}",
    pdfNotSent:
      "PDF files can't be sent to your AI provider yet, so they are kept but skipped when generating weeks. Use a GPX or text file instead.",
    attachRejected: {
      unsupported: "",
      tooLarge: "",
      copyFailed: "",
    },
    start: "Create plan",
    errors: {
      eventRequired: "Pick an event to train for.",
      eventPast: "That event is already over. Pick an upcoming one.",
      textRequired: "Describe what you are training for.",
      hoursInvalid:
        "Enter between 1 and 168 hours per week, or leave it empty and describe your availability.",
      sportsRequired: "Keep at least one sport on.",
      startInvalid: "The start date must be a valid date (YYYY-MM-DD).",
      eventTooSoon:
        "This event is less than a week away, too close to build a plan. Pick a later event or describe your goal in free text.",
      startPast: "The start date can't be in the past.",
      startAfterEvent: "The start date must be on or before the event.",
      alreadyActive: "A training plan is already active. End it before starting a new one.",
      createFailed: "Couldn't start the plan. Try again.",
    },
    helpSheetTitle: "About starting a plan",
    help: {
      target: {
        title: "",
        body: "",
      },
      level: {
        title: "",
        body: "",
      },
      sports: {
        title: "",
        body: "",
      },
      startDate: {
        title: "",
        body: "",
      },
      hours: {
        title: "",
        body: "",
      },
      availability: {
        title: "",
        body: "",
      },
      attachments: {
        title: "",
        body: "",
      },
      afterCreate: {
        title: "",
        body: "",
      },
    },
  },
};
