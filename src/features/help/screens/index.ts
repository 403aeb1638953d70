export { ArticlesDetails } from './articles/ArticlesDetails';
export { ArticlesList } from './articles/ArticlesList';
export { CommunityCenter } from './articles/CommunityCenter';
export { HelpCenter } from './articles/HelpCenter';
export { NotificationDetail } from './inbox/NotificationDetail';
export { Notifications } from './inbox/Notifications';
export { IssueDetail } from './tickets/IssueDetail';
export { MyIssue } from './tickets/MyIssue';
export { ReportIssue, ReportIssueDeleteAccount } from './tickets/ReportIssue';
