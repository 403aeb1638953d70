// Written by `npm run tour`.
import dashboardTab from './img/apptour/tour_dashboard_tab.png';
import dashboard1 from './img/apptour/tour_dashboard1.png';
import dashboard2 from './img/apptour/tour_dashboard2.png';
import dashboard3 from './img/apptour/tour_dashboard3.png';
import dashboard4 from './img/apptour/tour_dashboard4.png';
import dashboard5 from './img/apptour/tour_dashboard5.png';
import dashboard6 from './img/apptour/tour_dashboard6.png';
import paymentTab from './img/apptour/tour_payment_tab.png';
import payment1 from './img/apptour/tour_payment1.png';
import payment2 from './img/apptour/tour_payment2.png';
import payment3 from './img/apptour/tour_payment3.png';
import payment4 from './img/apptour/tour_payment4.png';
import helpTab from './img/apptour/tour_help_tab.png';
import help1 from './img/apptour/tour_help1.png';
import help2 from './img/apptour/tour_help2.png';
import help3 from './img/apptour/tour_help3.png';
import accountTab from './img/apptour/tour_account_tab.png';
import account1 from './img/apptour/tour_account1.png';
import account2 from './img/apptour/tour_account2.png';
import account3 from './img/apptour/tour_account3.png';
import account4 from './img/apptour/tour_account4.png';
import dashboardTabBM from './img/apptour/tour_dashboard_tab_bm.png';
import dashboard1BM from './img/apptour/tour_dashboard1_bm.png';
import dashboard2BM from './img/apptour/tour_dashboard2_bm.png';
import dashboard3BM from './img/apptour/tour_dashboard3_bm.png';
import dashboard4BM from './img/apptour/tour_dashboard4_bm.png';
import dashboard5BM from './img/apptour/tour_dashboard5_bm.png';
import dashboard6BM from './img/apptour/tour_dashboard6_bm.png';
import paymentTabBM from './img/apptour/tour_payment_tab_bm.png';
import payment1BM from './img/apptour/tour_payment1_bm.png';
import payment2BM from './img/apptour/tour_payment2_bm.png';
import payment3BM from './img/apptour/tour_payment3_bm.png';
import payment4BM from './img/apptour/tour_payment4_bm.png';
import helpTabBM from './img/apptour/tour_help_tab_bm.png';
import help1BM from './img/apptour/tour_help1_bm.png';
import help2BM from './img/apptour/tour_help2_bm.png';
import help3BM from './img/apptour/tour_help3_bm.png';
import accountTabBM from './img/apptour/tour_account_tab_bm.png';
import account1BM from './img/apptour/tour_account1_bm.png';
import account2BM from './img/apptour/tour_account2_bm.png';
import account3BM from './img/apptour/tour_account3_bm.png';
import account4BM from './img/apptour/tour_account4_bm.png';

/** Screenshots of the app for its guided tour. The keys ending in "BM" hold the Malay ones. */
export const tourImages = {
  apptourTab: { home: dashboardTab, payment: paymentTab, help: helpTab, account: accountTab },
  apptourDashboard: [dashboard1, dashboard2, dashboard3, dashboard4, dashboard5, dashboard6],
  apptourPayment: [payment1, payment2, payment3, payment4],
  apptourHelp: [help1, help2, help3],
  apptourAccount: [account1, account2, account3, account4],
  apptourTabBM: { home: dashboardTabBM, payment: paymentTabBM, help: helpTabBM, account: accountTabBM },
  apptourDashboardBM: [dashboard1BM, dashboard2BM, dashboard3BM, dashboard4BM, dashboard5BM, dashboard6BM],
  apptourPaymentBM: [payment1BM, payment2BM, payment3BM, payment4BM],
  apptourHelpBM: [help1BM, help2BM, help3BM],
  apptourAccountBM: [account1BM, account2BM, account3BM, account4BM],
};
