export const trainings = {
  history: {
    title: "Plan history",
    detailTitle: "Plan details",
    active: "Active",
    ended: "Ended",
    endedBadge: "Ended",
    add: "New training plan",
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
    startDate: "Start date",
    eventDate: "Event date",
    endedOn: "Ended on",
    length: "Length",
    rolling: "Rolling plan",
    generated: "Generated",
    sessionsLabel: "Sessions",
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
      body: "This plan has ended, so nothing in it changes anymore. You can still look through its weeks and sessions, and delete it from the menu at the top right.",
    },
    helpSheetTitle: "About plan history",
    help: {
      groups: {
        title: "Active and ended plans",
        body: "Only one plan can be active at a time. Ended plans are listed below it, the latest first. The app keeps the 12 latest and deletes older ones when you start a new plan.",
      },
      open: {
        title: "Look at a plan",
        body: "Tap a plan to see its details, weeks and sessions.",
      },
      delete: {
        title: "Delete a plan",
        body: 'Swipe a plan right to delete it with its weeks and files. Its workouts stay in your intervals.icu calendar. To remove the upcoming ones as well, open an ended plan and use "Delete plan" in its menu.',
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
    attachmentsMissing_one: "{{count}} attachment is not on this device and was left out.",
    attachmentsMissing_other: "{{count}} attachments are not on this device and were left out.",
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
      build: "Build",
      easy: "Easy week",
      taper: "Taper",
      event: "Event week",
      recovery: "Recovery",
    },
    sport: {
      swim: "Swim",
      bike: "Bike",
      run: "Run",
      weights: "Weights",
    },
    summaryTitle: "Week {{week}} summary",
    moreActions: "More actions",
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
        workout: "recovery after a hard effort",
        illness: "illness",
      },
      ended:
        "Your break is over: {{reason}}, {{start}} – {{end}}. A soft restart week eases you back into training.",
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
    errorTitle: "Training plan",
    errors: {
      unknown: "Something went wrong. Try again.",
    },
    helpSheetTitle: "About your training plan",
    weekHelpSheetTitle: "Week actions",
    help: {
      workflow: {
        title: "Week by week",
        body: "Generate a week, train, then summarize what you did and generate the next one. You can do that from the last day of the current week, and a reminder comes every Sunday evening. A new week stays in the app until you open it and sync it with intervals.icu.",
      },
      phase: {
        title: "Phases",
        body: "Build weeks get gradually harder. After three of them (two for beginners) comes an easy week, so your body can adapt. Before your event, a taper keeps you fresh, and after a long event there are two recovery weeks.",
      },
      extraInfo: {
        title: "Additional info",
        body: "Tell your coach what the data doesn't show, such as bad sleep, pain or a stressful week. It goes into the summary, and the summary shapes your next week.",
      },
      generate: {
        title: "Generating a week",
        body: "The AI plans the next week from your goal, the phase, your availability and the last week's summary. Before it starts, you can add wishes, such as a day off. For a week without training, create an empty one.",
      },
      break: {
        title: "After a break",
        body: "After at least 3 days of Recovery Mode or Feeling Sick, the Plan tab suggests a soft restart: an easier week to get you going again. It's offered for two weeks after the break, until you generate a week.",
      },
      weeks: {
        title: "Your weeks",
        body: "The Weeks tab lists every week, the newest first. A clipboard means that the week has a summary, and the cloud shows whether it's in intervals.icu. Tap a week to see its sessions, summarize it or change it.",
      },
      weekActions: {
        title: "What you can do here",
        body: '"Summarize week" looks back at what you really did, with your data from intervals.icu. "Regenerate week" plans it again; if it has already begun, the days before today stay. "Sync with intervals.icu" adds the sessions from today on to your calendar there, and you can clear them again later.',
      },
    },
    hint: {
      title: "Your plan lives here",
      body: "It grows one week at a time: generate a week, train, summarize it and generate the next one. Tap a week to see its sessions.",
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
    regenerateNotePlaceholder: "e.g. long run on Saturday, no training on Wednesday",
    nextWeekTitle: "Generate the next week?",
    nextWeekMessage:
      "The AI plans week {{week}} from your goal, your availability and the last week's summary, if there is one.",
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
    summaryNone: "Not set",
    summarySports: "Sports",
    summaryBEvents: "B events",
    noEvents: "No upcoming events. Add one in Plans, or describe your goal in free text.",
    summaryAttachments: "{{count}} attached",
    oldestWipeNote:
      "Ended plans kept in the app: {{max}}. Starting this plan deletes the oldest one from the app and your account. Its workouts in intervals.icu stay.",
    targetLabel: "Target",
    customOption: "Something else",
    availabilityTitle: "Your availability",
    textLabel: "What are you training for?",
    textPlaceholder: "e.g. run 10 km without a break",
    progressiveNote:
      "The plan is progressive: it is generated week by week, based on the summary of the past week.",
    levelLabel: "Level",
    sportsLabel: "Which sports do you want to include?",
    startDateLabel: "When do you want to start?",
    level: {
      beginner: "Beginner",
      intermediate: "Intermediate",
      advanced: "Advanced",
    },
    hoursLabel: "Hours per week",
    hoursHint:
      "The most you can train in a normal week. If you leave it empty, describe your availability below and the AI works it out.",
    availabilityLabel: "Availability",
    availabilityPlaceholder: "e.g. Monday off, up to 1 hour on weekdays, long ride on Sunday",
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
      unsupported:
        "{{name}} was not added: only GPX, text and PDF files are supported (up to 5 files).",
      tooLarge: "{{name}} was not added: the file is larger than 5 MB.",
      copyFailed: "{{name}} could not be copied and was not added.",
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
        title: "Target",
        body: 'Choose one of your events, at least a week away, or "Something else" and describe your goal. A plan for an event leads up to that day. With a goal of your own, it goes on until you end it.',
      },
      level: {
        title: "Level",
        body: "How demanding your sessions are. Beginners also get an easy week more often: every third week instead of every fourth.",
      },
      sports: {
        title: "Sports",
        body: "Only the sports that are on appear in your plan. At least one has to stay on.",
      },
      startDate: {
        title: "Start date",
        body: "The first day of your plan. Weeks run from Monday to Sunday, so if you start midweek, your first week is shorter.",
      },
      hours: {
        title: "Hours per week",
        body: "The most time you have for training in a normal week. The plan starts a little below it and builds up, with easier weeks in between.",
      },
      availability: {
        title: "Availability",
        body: "Which days suit you, when you need rest and how much time you have. The AI considers it in every week it plans.",
      },
      attachments: {
        title: "Attachments",
        body: "Up to 5 files of 5 MB each, for example the route of your race. For each new week, their text goes to your AI provider, a GPX route as a short summary. PDF files can't be used yet.",
      },
      afterCreate: {
        title: "What happens next",
        body: "Your plan opens without any sessions yet. Generate its first week there, and later one week at a time. This uses your own AI provider.",
      },
    },
  },
} as const;
