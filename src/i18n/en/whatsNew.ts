export const whatsNew = {
  title: "What's New",
  entries: [
    {
      version: "1.44.0",
      items: [
        "Hold the Fenmora icon on your home screen to add a food, a dish or your weight right away.",
        "Another slice? Swipe the food in your log left and tap + to count one more piece.",
        "The + button on each tab puts what you need there closest to your thumb.",
        "Swipe left on today's summary to open your food library, or another screen you choose.",
        "Hold + or the profile icon on the Dashboard. You choose in Settings what opens.",
      ],
    },
    {
      version: "1.43.0",
      items: [
        "Summarize a week of your training plan, and the next one builds on what you really did.",
        "Add your wishes before a new week is planned, such as a free Wednesday or a long run on Saturday.",
        "Back from an illness? Your plan suggests an easier week to get you going again.",
        "Add the route of your race as a GPX file, and the AI takes its climbs into account.",
      ],
    },
    {
      version: "1.42.0",
      items: [
        "Before you add a food, you see how many calories it leaves for the rest of the day.",
        "Swipe the cards on the Dashboard up, and your log gets more room.",
        "Eating together? Share your whole simulation basket, and the others can add it to theirs.",
      ],
    },
    {
      version: "1.41.1",
      items: [
        "On Sunday evening, a reminder tells you that it's time to plan your next training week.",
      ],
    },
    {
      version: "1.41.0",
      items: [
        "Training plans are here: the AI plans your weeks one by one, for a race or a goal of your own.",
        "You choose the sports, the hours per week and the days that suit you.",
        "Happy with a week? Send it to your intervals.icu calendar.",
      ],
    },
    {
      version: "1.40.0",
      items: [
        "Open Fenmora in the morning, and it has already moved on to the new day.",
        "Two eggs in the batter? Count ingredients in pieces when you put a dish together.",
        "Had yesterday's leftovers? Choose another day when you log a dish.",
      ],
    },
    {
      version: "1.39.0",
      items: [
        "Swipe a saved dish left to put it into the simulation basket.",
        "While you simulate, the foods from the basket appear below your log, marked as not saved.",
        "Tap a food in the basket to try a larger or smaller portion.",
        "Only eating one thing from the basket? Log it and leave the rest for later.",
        "Hold the basket button to simulate, create a dish or clear the basket.",
        "The Dashboard wears its own color during a simulation, so you don't mistake it for your real day.",
      ],
    },
    {
      version: "1.38.0",
      items: [
        "Hold + or − next to a number to change it quickly.",
        "Type decimals with a comma or a point; Fenmora understands both.",
        "If you use larger text on your phone, Fenmora follows.",
        "Fewer animations on your phone mean calmer screens here, too.",
        "With a screen reader, buttons that show only an icon tell you what they do.",
        "You'll feel a light tap when you swipe to another day.",
      ],
    },
    {
      version: "1.37.0",
      items: [
        "Training tonight? Turn on planned workouts, and today's target already includes them.",
        "Today's planned sessions wait in your log until you've done them.",
        "Know how much a session takes out of you? Enter your own estimate of the calories.",
        "After the session, replace the estimate with what you really burned.",
      ],
    },
    {
      version: "1.36.1",
      items: ["Delete your note on a workout, and it disappears from intervals.icu as well."],
    },
    {
      version: "1.36.0",
      items: [
        "Let the AI look at a workout from intervals.icu, interval by interval.",
        "Ask what you'd like to know about the workout, such as whether your pace was even.",
        "Write down how a workout felt, and the AI takes your note into account.",
        "The analysis is saved with your activity in intervals.icu, where your coach can read it.",
        "A small icon in your log shows which workouts have been analyzed.",
        "A new question about an old workout? Have it analyzed again.",
        "Open a finished session to see what you planned and what you did.",
        "Taking too long? You can stop the AI while it's still thinking.",
      ],
    },
    {
      version: "1.35.1",
      items: [
        "Ate less of a dish after all? Open it from your log and change the weights.",
        "Just the potatoes from a dish? Swipe an ingredient left to log it on its own.",
        "Cooked something once and never again? Log its ingredients without saving a dish.",
        "Duplicate a dish, and make the copy the way you like it.",
      ],
    },
    {
      version: "1.35.0",
      items: [
        "Share a food as a link, so that somebody else doesn't have to type it in.",
        "Whole dishes can be shared, too, with all their ingredients.",
        "You'll find the share button at the top when you open a food or a dish.",
        "Send a link whichever way you like: by text, email or chat.",
        "Open a link from a friend to see the calories before you add anything.",
        "A dish that someone sends you goes straight into your own list.",
        "Smaller portion? Adjust the weight of a shared meal before you log it.",
        "Keep a shared food for later in your food library.",
        "Barcodes travel along with shared foods.",
        "If a link doesn't open by itself, copy it, tap + and paste it under Import.",
        "Pick a meal for a shared food while you add it to your log.",
        "You can share an AI estimate with anyone who's eating the same.",
      ],
    },
    {
      version: "1.34.0",
      items: [
        "After each update, this list of news waits for you under Notifications.",
        "A dot on the Dashboard menu tells you that there's something unread.",
        "When Fenmora is using the internet, a small spinner turns at the top.",
      ],
    },
    {
      version: "1.33.0",
      items: [
        "Left a food or a dish half-finished? It's kept as a draft.",
        "Take that phone call: what you've typed is saved while you're away.",
        "Drafts of new dishes wait for you on the Dishes tab.",
        "When you come back to a dish you were editing, you can pick up where you stopped.",
        "Look at what a draft would change before you restore it.",
      ],
    },
    {
      version: "1.32.0",
      items: [
        "The Dashboard takes on a color while a special mode is on, such as recovery.",
        "Tap the badge next to the date to see what the mode is about.",
      ],
    },
    {
      version: "1.31.0",
      items: [
        "A few days over your target? Smart carry-over lowers today's a little.",
        "If you eat well below your target during a cut, it goes up a little over the next few days.",
        "On training days, carry-over never takes anything away from you.",
        "Tap the small number next to your calories to see what the last few days have changed.",
        "Carry-over stays gentle: it never changes your target by more than a tenth.",
        "Prefer the same target every day? Turn carry-over off in Settings.",
      ],
    },
    {
      version: "1.30.0",
      items: [
        "Plan fueling for a race, and your targets get you ready for the start.",
        "Before a long race you get more carbs, so that you start with full energy stores.",
        "Fiber goes down right before the start, to go easy on your stomach.",
        "Your deficit pauses before a race and comes back by itself.",
        "Open a race to see what each day before it will bring.",
        "For an ultra, preparations begin a week ahead; for a short race, the day before.",
        "Race not on your list? Turn on Pre-Event Mode yourself and choose the day.",
        "After a very hard effort, Recovery Mode pauses your deficit for up to two weeks.",
        "An ultra is followed by ten days of recovery, without you doing anything.",
        "Caught a cold? Turn on Feeling Sick, and your deficit waits until you're well.",
        "While you recover, your protein target keeps to a set minimum.",
        "When your recovery days are up, Fenmora asks if you're ready for the deficit again.",
      ],
    },
    {
      version: "1.29.0",
      items: [
        "Enter your races and other big days, and count down to them.",
        "Plan your training sessions with their sport, duration and load.",
        "Bring in the races and workouts that you've planned in intervals.icu.",
        "Swipe a session left to mark it as done, and its calories go into your log.",
        "Sessions that match an activity in intervals.icu are marked as done for you.",
        "Read a planned workout step by step before you head out.",
        "The list shows how many days lie between one race and the next.",
        "Know the distance and your planned time? You'll see the pace you need.",
        "Keep the route or anything else you'll need in the notes of a session.",
        "You can see which race matters most: A is a key race, C a training race.",
      ],
    },
    {
      version: "1.28.0",
      items: [
        "Want to lose weight? Choose your calorie deficit and start a cut.",
        "Plan how many weeks your cut will last, and see which one you're in.",
        "Fenmora tells you when it's time for a diet break.",
        "If you're losing weight faster than is good for you, you'll get a warning.",
        "The deficit history keeps all your cuts and breaks.",
        "A chart in Stats compares your deficit with what the scale says.",
      ],
    },
    {
      version: "1.27.1",
      items: ['In the mood for something new? "Complete today" can also look beyond your library.'],
    },
    {
      version: "1.27.0",
      items: [
        'No idea for dinner? "Complete today" finds food for what\'s left of your target.',
        "The proposals are made of your own foods and dishes.",
        "Say what you feel like, for example something with a lot of protein.",
        "Move a whole proposal into the simulation basket and change it there.",
      ],
    },
    {
      version: "1.26.0",
      items: [
        "Ask the AI about your last two weeks, for example why your weight won't move.",
        "The diet analysis also looks at your activities and your weight.",
        "Check exactly what the AI will get from you before you ask.",
        "Use another assistant? Share the prepared question with it.",
        "Pass an answer on, for example to your dietitian.",
      ],
    },
    {
      version: "1.25.1",
      items: ["AI service not on the list? Add it with its web address."],
    },
    {
      version: "1.25.0",
      items: ["Already talked about your meal in an AI chat? Bring it over with a Fenmora code."],
    },
    {
      version: "1.24.0",
      items: [
        "No data for a product? Take a photo of the label, and the AI reads it for you.",
        "The AI can also fill in the ingredients of a dish.",
        "Liked an estimated meal? Save it as a dish.",
        "If you have several AI providers, choose the one that's used by default.",
        "Your AI keys never reach our servers.",
      ],
    },
    {
      version: "1.23.0",
      items: [
        "Describe your meal in your own words, and the AI estimates its calories.",
        "Add a photo of your plate to make the estimate better.",
        "The AI works with your own key from Gemini, OpenAI or Anthropic.",
        "Adjust the weights in an estimate before it goes into your log.",
        "Foods that the AI knows from your library keep the values you've saved.",
        "You'll see a warning when the calories of an estimate don't match its macros.",
      ],
    },
    {
      version: "1.22.0",
      items: [
        "Scanned products come with their picture, if there is one.",
        "The serving size from the pack becomes the weight of your entry.",
        "Scan ingredients one by one while you put a dish together.",
        "Has a product's recipe changed? Scan it and update the food you already have.",
        "Give a scanned product a name that you'll recognize.",
        "Open a food to see at once if it's mostly protein, fat or carbs.",
      ],
    },
    {
      version: "1.21.0",
      items: [
        "Try out a meal before you eat it: put it into the simulation basket.",
        "Tap Simulate to see what the basket would do to your day.",
        "Can't decide on dessert? Park it in the basket and compare.",
        "Once the basket looks right, log everything in it at once.",
        "A good combination can become a dish.",
      ],
    },
    {
      version: "1.20.0",
      items: [
        "Your last ten automatic backups are kept, and you can go back to any of them.",
        "Restore only what you need from a backup, such as your dishes.",
        "Your theme can go into a backup, too.",
        "Keys for other services are never written into a backup.",
        "See under Notifications when a backup has been made.",
        "Want a fresh start? Erase just your log, just your dishes, or everything.",
      ],
    },
    {
      version: "1.19.0",
      items: [
        "Save your data to a backup file and keep it wherever you like.",
        "Got a new phone? Import your backup and carry on.",
        "You decide what goes into a backup.",
        "Fenmora can also back up by itself when you open it: every hour, day, week or month.",
      ],
    },
    {
      version: "1.18.1",
      items: ["Found the right food in the library? Add it straight to one of your dishes."],
    },
    {
      version: "1.18.0",
      items: [
        "Over 300 everyday foods now come with the app.",
        "The built-in foods are named in the language you use.",
        "Update the list of built-in foods from the menu of the food library.",
      ],
    },
    {
      version: "1.17.0",
      items: [
        "Join the community and use the foods that others have entered.",
        "What you share with the community doesn't carry your name.",
        "Community foods have a tab of their own in the library.",
        "Don't want to see a community food? Hide it, and it won't come back.",
      ],
    },
    {
      version: "1.16.0",
      items: [
        "Log in with your fingerprint or your face.",
        "Protect your account with a code from an authenticator app.",
        "Lost your authenticator app? A recovery code lets you in.",
        "Fenmora asks you to sync when your other phone has changed something.",
        'Or turn on "Auto sync" and forget about it.',
        "Your account shows when your data was last synced.",
        "Something missing on your other phone? A full sync sends it all again.",
        "Your key for intervals.icu isn't synced; it stays on your phone.",
      ],
    },
    {
      version: "1.15.0",
      items: [
        "Create an account to have the same diary on all your phones.",
        "An account is up to you: you can log your food without one.",
        "Sync whenever you like from the profile menu on the Dashboard.",
        "If you change the same entry on two phones, the newer change counts.",
        "Log out whenever you want; your data stays on the phone.",
      ],
    },
    {
      version: "1.14.0",
      items: [
        "Carbs that you burn in training are added to the day's carb target.",
        "Was it an easy ride? Tell Fenmora, and it adds fewer carbs.",
        "On a big training day, the Dashboard reminds you to eat enough.",
        "Ultra days have no targets at all: just eat and drink.",
        "You choose in your profile what counts as a big day for you.",
      ],
    },
    {
      version: "1.13.0",
      items: [
        "Tap an activity to see its distance, pace and heart rate.",
        "Cyclists with a power meter find their watts there as well.",
        "A bar shows how much of the energy came from fat and how much from carbs.",
        "Did your watch get the calories wrong? Correct them in the activity.",
        'Give an activity a better name than "Morning Run".',
        "The Dashboard now shows the calories you've burned and your net for the day.",
      ],
    },
    {
      version: "1.12.0",
      items: [
        "Connect intervals.icu and bring your workouts into your log.",
        "Moved more? The calories you've burned are added to the day's target.",
        "Your weight can come from intervals.icu, too.",
        "You'll recognize imported activities by the little watch.",
        "Disconnect at any time; what you've imported stays.",
      ],
    },
    {
      version: "1.11.1",
      items: [
        "Four weeks at a glance: see on which days you logged your food.",
        "Compare your average calories from week to week.",
        "See how many kilos you've lost or gained over the last months.",
      ],
    },
    {
      version: "1.11.0",
      items: [
        "Had your resting metabolism measured? Enter the result in your profile.",
        "Choose how many grams of protein you want per kilo of body weight.",
        "Your fiber target depends on your sex and age.",
        "Find out how much of your food is breakfast, lunch and dinner.",
        "Tap a meal in Stats to see what you had.",
        "See whether you've been getting enough protein over the last weeks.",
      ],
    },
    {
      version: "1.10.0",
      items: [
        "Milk in your coffee? The auto-buffer counts the little things you don't log.",
        "Set aside 100 or 200 kcal a day, or any amount you like.",
        "The buffer appears in your log as an Auto Meal.",
        "Change your buffer whenever you like; past days stay as they were.",
      ],
    },
    {
      version: "1.9.0",
      items: [
        "Drink enough: a reminder can now come every few hours.",
        "Vitamins after breakfast? Get reminded right after you log it.",
        "Missed a reminder? It waits for you under Notifications.",
        "Clear your notifications: you choose which kinds go.",
      ],
    },
    {
      version: "1.8.0",
      items: [
        "Let Fenmora remind you to log your meals, on the days you choose.",
        "For things you do only once, there are one-off reminders.",
        "Bad moment? Snooze a reminder for ten minutes.",
        "Going on vacation? Switch a reminder off and on again later.",
        "Reminders don't need an account or the internet.",
      ],
    },
    {
      version: "1.7.0",
      items: [
        "Keep a note in the app, for example your shopping list.",
        "Just type the macros, and Fenmora works out the calories.",
        "Can't think of a name for your food? It gets a cheerful one by itself.",
      ],
    },
    {
      version: "1.6.12",
      items: [
        "A little barcode marks the foods that the scanner will recognize.",
        "Fenmora points out foods in your library that have the same barcode.",
        "Get the latest values of a scanned product from Open Food Facts.",
        "You see what would change before you accept new values.",
        "Log a food with different values, and you can update your library right away.",
        "Name already taken? Choose whether to overwrite the old food.",
        "You get a hint when the macros weigh more than the food itself.",
      ],
    },
    {
      version: "1.6.11",
      items: [
        "Not sure what a field means? Tap the question mark at the top.",
        "A welcome screen shows you where to begin.",
        "Short tips explain a screen until you don't need them anymore.",
        "Dismissed a tip too early? Bring them all back in Settings.",
        "Tell us what you think: Feedback is in the menu of every tab.",
      ],
    },
    {
      version: "1.6.10",
      items: [
        "Looking for the dish with chickpeas? Search your dishes by ingredient.",
        "Filter the history by date or by meal.",
        "Sort foods and dishes by calories to find something light.",
      ],
    },
    {
      version: "1.6.9",
      items: [
        "Birthday dinner coming up? Set a different target for a single day.",
        "Divide that day's calories between protein and carbs as you like; fat gets the rest.",
        "If your numbers don't add up, you'll see by how many calories.",
        "You can always go back to the calculated target.",
      ],
    },
    {
      version: "1.6.8",
      items: [
        "The calendar shows in color how each day went.",
        "Tap a date in the calendar to jump to that day.",
        "Totals of older days are kept, so your stats reach far back.",
      ],
    },
    {
      version: "1.6.6",
      items: [
        "Does your scale measure muscle and body fat? Add them to your weight.",
        "See your body composition in kilos as well.",
        "A 7-day average smooths out the daily ups and downs of your weight.",
        "Made a typo? Tap a weight entry in the list to correct it.",
      ],
    },
    {
      version: "1.6.5",
      items: [
        "The new Stats tab shows your week, day by day.",
        "The week budget tells you how much you can still eat per day.",
        "A forecast shows how the week ends if you keep to your target from now on.",
        "Swipe to look back at earlier weeks.",
        "Look at the trends of the last 4, 8 or 12 weeks.",
        "Find out which foods give you the most calories.",
        "See at what time of day you usually log your food.",
        "How many days in a row have you logged? Stats counts your streak.",
      ],
    },
    {
      version: "1.6.3",
      items: [
        "Log your weight, and your targets follow it.",
        "A chart shows which way your weight is going.",
      ],
    },
    {
      version: "1.6.2",
      items: [
        "Besides calories, you now have targets for protein, carbs, fat and fiber.",
        "Tap the macros on the Dashboard to see how the targets are worked out.",
        "The more you train, the more protein you get.",
        "Set your own amount of protein or carbs in your profile.",
        "Your fat target never drops below a sensible minimum.",
      ],
    },
    {
      version: "1.6.1",
      items: [
        "A dish remembers its meal, so you don't have to choose it each time.",
        "Improved a recipe? Save it as a new dish and keep the old one.",
        "What you've already logged stays the same when you change a dish.",
      ],
    },
    {
      version: "1.6.0",
      items: [
        "Use tags to say which meal a food belongs to, such as breakfast.",
        "Add tags of your own, for example for a night at the pub.",
        "Your log is sorted by meal, no matter when you logged what.",
        "Each tag has its own color.",
      ],
    },
    {
      version: "1.5.1",
      items: [
        "Easier on the eyes at night: Fenmora now has a dark theme.",
        "The app can switch between light and dark together with your phone.",
        "Choose a color for buttons, tabs and highlights.",
        "Or mix exactly the shade you like on the color wheel.",
        "A preview shows how your buttons will look in it.",
      ],
    },
    {
      version: "1.5.0",
      items: [
        "Fenmora now speaks Polish as well as English.",
        "The app starts in the language of your phone, and you can change it in Settings.",
      ],
    },
    {
      version: "1.4.0",
      items: [
        "Scan a barcode, and the calories and macros are filled in for you.",
        "The values come from your own library or from Open Food Facts.",
        "A product you've scanned once can be scanned offline the next time.",
        "Unknown barcode? Enter the food once, and the scanner will know it.",
      ],
    },
    {
      version: "1.3.0",
      items: [
        "Save a meal with all its ingredients as a dish.",
        "Leave out an ingredient or change its weight when you log a dish.",
        "The calories of a dish add up while you put it together.",
      ],
    },
    {
      version: "1.2.1",
      items: [
        "Look up what you ate in the history.",
        "Same breakfast again? Log it straight from the history.",
        "The foods you've had most in the last few days are offered first.",
      ],
    },
    {
      version: "1.2.0",
      items: [
        "Foods you log are kept in your food library for next time.",
        "Type a few letters to find a food you know.",
        "Back from the shop? Add foods to your library without logging them.",
      ],
    },
    {
      version: "1.1.6",
      items: [
        "Swipe a food in your log left to edit it or right to delete it.",
        "Tap a food in your log to see all its values.",
      ],
    },
    {
      version: "1.1.4",
      items: [
        "Fill in your profile, and Fenmora works out your daily calorie target.",
        "The Dashboard shows how many calories you have left today.",
        "Say how much you move on an ordinary day, from desk work to a physical job.",
        "Your profile shows the formula behind each number.",
      ],
    },
    {
      version: "1.1.3",
      items: [
        "Swipe the Dashboard right to go back to yesterday.",
        "Forgot to log something? You can add it up to 14 days later.",
      ],
    },
    {
      version: "1.1.2",
      items: [
        "Enter the values of a food per 100 g, as on the label, or per portion.",
        "Three pancakes? Enter the weight of one and the number of pieces.",
        "No kitchen scale? Choose a small, medium or large portion.",
      ],
    },
    {
      version: "1.1.0",
      items: [
        "Log what you eat, with its calories and macros.",
        "The Dashboard adds up your day for you.",
        "Your diary is kept on your phone and works without internet.",
      ],
    },
  ],
} as const;
