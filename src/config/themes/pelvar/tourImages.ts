// Written by `npm run tour`.
import dashboardTab from './img/apptour/tour_dashboard_tab.png';
import dashboard1 from './img/apptour/tour_dashboard1.png';
import dashboard2 from './img/apptour/tour_dashboard2.png';
import dashboard3 from './img/apptour/tour_dashboard3.png';
import dashboard4 from './img/apptour/tour_dashboard4.png';
import dashboard5 from './img/apptour/tour_dashboard5.png';
import dashboard6 from './img/apptour/tour_dashboard6.png';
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
import accountTabBM from './img/apptour/tour_account_tab_bm.png';
import account1BM from './img/apptour/tour_account1_bm.png';
import account2BM from './img/apptour/tour_account2_bm.png';
import account3BM from './img/apptour/tour_account3_bm.png';
import account4BM from './img/apptour/tour_account4_bm.png';

/** Screenshots of the app for its guided tour. The keys ending in "BM" hold the Malay ones. */
export const tourImages = {
  apptourTab: { home: dashboardTab, payment: undefined, help: undefined, account: accountTab },
  apptourDashboard: [dashboard1, dashboard2, dashboard3, dashboard4, dashboard5, dashboard6],
  apptourPayment: [],
  apptourHelp: [],
  apptourAccount: [account1, account2, account3, account4],
  apptourTabBM: { home: dashboardTabBM, payment: undefined, help: undefined, account: accountTabBM },
  apptourDashboardBM: [dashboard1BM, dashboard2BM, dashboard3BM, dashboard4BM, dashboard5BM, dashboard6BM],
  apptourPaymentBM: [],
  apptourHelpBM: [],
  apptourAccountBM: [account1BM, account2BM, account3BM, account4BM],
};
