export const account = {
  gender: {
    MALE: 'Male',
    FEMALE: 'Female',
  },
  LineSelector: {
    rename: 'Rename',
    terminate: 'Terminate',
    suspendLostSIM: 'Suspend Lost SIM',
    unsuspendSIM: 'Unsuspend SIM',
    orderReplacementSIM: 'Replace SIM',
    noLinesYet: 'You have no lines yet.',
    renameLineTitle: 'Rename Line',
    renameLineContent: 'max. 25 characters',
    whichSIM: 'Which SIM do you want to activate?',
    myLines: 'My Lines',
    newSIM: 'New SIM',
    replacementSIM: 'My existing SIM',
    activateNewLine: 'Activate a New Line',
  },
  account: {
    title: 'Account',
    activity: 'Activity',
    vouchers: 'Vouchers',
    settings: 'Settings',
    pushNotification: 'Push Notifications',
    uploadSuccess: 'Profile picture updated!',
    moveScale: 'Move & Scale',
    deleteSuccess: 'Profile picture deleted!',
  },
  deleteAccount: {
    title: 'Delete Account',
    emailMismatch: 'Incorrect email. Please try again.',
  },
  greetings: {
    morning: 'Good Morning!',
  },
};
