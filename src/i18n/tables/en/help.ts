export const help = {
  HelpCenter: {
    community: 'Community',
    faq: {
      faqs: 'FAQs',
    },
    reportIssue: {
      title: 'Submit a Ticket',
      about: "What's this about?",
      option1: 'Account & Payment',
      option2: 'Network Coverage',
      option3: 'eSIM & SIM Cards',
      option4: 'General Enquiry',
      typeMessage: 'Type message',
    },
    deleteAccount: {
      option1: 'I have another account',
      option2: 'Unsatisfied with Coverage',
      option3: 'Unsatisfied with Product',
      option4: 'Other Reasons',
    },
    myIssueReports: {
      title: 'My submitted tickets',
      case: 'Help Ticket #',
      chat: 'Live Chat #',
      caseTitle: 'Help Ticket #{{id}}',
      submittedOn: 'submitted on ',
      noIssue: 'You have no issues.',
      status: {
        open: 'Open',
        solved: 'Resolved',
        closed: 'Closed',
        pending: 'Pending',
        hold: 'On-Hold',
        new: 'New',
      },
    },
    customerService: 'Customer Service',
    you: 'You',
    status: 'Case Status: ',
    comment: 'Type message',
  },
  getHelpModal: {
    liveChatError: 'Unable to open live chat. Please try again.',
  },
  Community: {
    yourMobileIndex: 0,
    yourFeedbackIndex: 7,
    generalChitChatIndex: 11,
  },
};
