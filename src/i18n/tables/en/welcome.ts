/*
 * Supplies the English texts for a customer's first contact with the app: onboarding screens, a
 * guided tour, the welcome screen and greetings. Holiday greetings pair a title written here with
 * a day taken from the shared celebrations module, which the Malay table uses too. A holiday's day
 * is therefore changed in that module and not here, and both languages follow. The imported values
 * are read once, while this module loads, so celebrations must not in turn depend on this table.
 */
import { celebrationDays, pastEvent } from '../celebrations';

/**
 * Onboarding screens and tour steps are objects with the keys 0, 1, 2 and so on, not arrays, so
 * they have no length or map; a path such as AppTour.help.2.title reaches a step. Keep the numbers
 * without gaps and in step with the Malay table, which has the same six dashboard, four payment,
 * three help and four account steps. The birthday greeting ends in a comma where the others end in
 * an exclamation mark, which leaves room for a name after it. The celebration list is a true
 * array, with pastEvent as its last element in both languages, so add a new holiday before it.
 */
export const welcome = {
  Onboarding: {
    doneLabel: 'Get Started',
    screens: {
      0: {
        title: 'Build Your Own Plan',
        subtitle: 'Pick your data, calls and SMS. Pay only for what you need.',
      },
      1: {
        title: 'Activate at Home',
        subtitle: 'Get your SIM or eSIM going in minutes. No queues, no paperwork.',
      },
      2: {
        title: 'Stay in Control',
        subtitle: "See what's left at a glance and top up in a few taps.",
      },
      3: {
        title: 'Rewards and Help',
        subtitle: "Earn rewards as you go. We're here whenever you need a hand.",
      },
    },
  },
  AppTour: {
    skip: 'Skip Tour',
    letsgo: "Let's Go",
    gotit: 'Got It',
    next: 'Next',
    previous: 'Back',
    doneLabel: 'Done',
    dashboard: {
      0: {
        title: 'Welcome to {{brand}}',
        subtitle: 'Take a quick look at what you can do here.',
      },
      1: {
        title: 'Know Your Plan',
        subtitle: "See what's in your plan and when it renews.",
      },
      2: {
        title: 'Switch Your Line',
        subtitle: 'Tap your line to switch to another one.',
      },
      3: {
        title: 'Buy More Anytime',
        subtitle: 'Running low? Add a booster to your plan.',
      },
      4: {
        title: "See What's Left",
        subtitle: 'Check your data, calls and SMS at a glance.',
      },
      5: {
        title: 'Stay Connected Abroad',
        subtitle: 'Get a pass for roaming or for calls abroad.',
      },
    },
    payment: {
      0: {
        title: 'Check Your Credits',
        subtitle: 'See your balance and top up whenever you like.',
      },
      1: {
        title: 'Manage Your Cards',
        subtitle: 'Add or remove a card or PayPal account.',
      },
      2: {
        title: 'Track Your Payments',
        subtitle: 'Your latest payments are all listed here.',
      },
      3: {
        title: 'Use Your Points',
        subtitle: "See your points and what they're worth.",
      },
    },
    help: {
      0: {
        title: 'Find Quick Answers',
        subtitle: 'Search or browse the most common questions.',
      },
      1: {
        title: 'Browse by Topic',
        subtitle: 'Pick a topic to see all its guides.',
      },
      2: {
        title: 'Talk to Us',
        subtitle: 'Start a live chat or send us a ticket.',
      },
    },
    account: {
      0: {
        title: 'Make It Yours',
        subtitle: 'See your details and add a profile picture.',
      },
      1: {
        title: 'Orders and Lines',
        subtitle: 'Track your SIM orders and manage your lines.',
      },
      2: {
        title: 'Activity and Vouchers',
        subtitle: 'Look back at your activity and find your vouchers.',
      },
      3: {
        title: 'Adjust Your Settings',
        subtitle: 'Change your language, password and notifications.',
      },
    },
  },
  WelcomeScreen: {
    title: 'Welcome to {{brand}}',
    subtitle: "Your plan, your way.\nLet's get you connected.",
    welcomeBack: 'Welcome Back',
    alreadyHaveAccount: 'Already have an account?',
    cameraNeededForSIMCardScan: 'Allow camera access to scan your SIM card.',
    activate: 'Activate a SIM',
  },
  greetings: {
    morning: 'Good Morning!',
    afternoon: 'Good Afternoon!',
    evening: 'Good Evening!',
    birthday: 'Happy Birthday,',
    connected: 'Stay Connected!',
  },
  celebration: [
    { title: 'Happy New Year!', date: celebrationDays.newYear },
    { title: 'Gong Xi Fa Cai!', date: celebrationDays.chineseNewYear },
    { title: 'Selamat Hari Raya!', date: celebrationDays.hariRayaAidilfitri },
    { title: 'Happy Labour Day!', date: celebrationDays.labourDay },
    { title: 'Happy Harvest Festival!', date: celebrationDays.harvestFestival },
    { title: 'Selamat Hari Raya Haji!', date: celebrationDays.hariRayaHaji },
    { title: 'Happy Merdeka Day!', date: celebrationDays.merdekaDay },
    { title: 'Happy Malaysia Day!', date: celebrationDays.malaysiaDay },
    { title: 'Happy Deepavali!', date: celebrationDays.deepavali },
    { title: 'Merry Christmas!', date: celebrationDays.christmas },
    pastEvent,
  ],
};
