export { ActivityIndicator } from './buttons/ActivityIndicator';
export { Button } from './buttons/Button';
export { ClearButton } from './buttons/ClearButton';
export { EmphasizedSubText, withoutEmphasis } from './buttons/EmphasizedSubText';
export { FullButton, type FullButtonProps } from './buttons/FullButton';
export { GradientButton } from './buttons/GradientButton';
export { Link } from './buttons/Link';
export { OfferButton, SubmitButton } from './buttons/mainButtons';
export { SecondaryFullButton } from './buttons/SecondaryFullButton';
export { ThemeSwitcher } from './buttons/ThemeSwitcher';
export { Touchable } from './buttons/Touchable';
export { touchArea } from './buttons/touchArea';
export { ValidationButton } from './buttons/ValidationButton';

export { Flag } from './flags/Flag';

export { getImageIcon } from './icons/getImageIcon';
export { HeaderIcon } from './icons/HeaderIcon';
export { Icon } from './icons/Icon';
export { IconBadge } from './icons/IconBadge';
export { isGlyphName, type GlyphName } from './icons/IconGlyphSet';
export { IconRound } from './icons/IconRound';
export { Illustration } from './icons/Illustration';
export { StatusEmblem } from './icons/StatusEmblem';
export { UnreadDot } from './icons/UnreadDot';

export { Checkbox } from './inputs/Checkbox';
export { DigitsInput } from './inputs/DigitsInput';
export { HoshiInput, type HoshiInputPropsType } from './inputs/HoshiInput';
export { ProgressBar } from './inputs/ProgressBar';
export { SearchInput } from './inputs/SearchInput';
export { Segments } from './inputs/Segments';
export { SingleInputForm } from './inputs/SingleInputForm';
export { Slider } from './inputs/Slider';
export { StepProgressBar } from './inputs/StepProgressBar';
export { Switch } from './inputs/Switch';
export { VelmoraTextInput as TextInput } from './inputs/VelmoraTextInput';

export { BulletList } from './layout/BulletList';
export { BulletPoint } from './layout/BulletPoint';
export { Contact } from './layout/Contact';
export { FocusedStatusBar } from './layout/FocusedStatusBar';
export { FooterPage, pageColumn, PageFooter, type FooterPageProps } from './layout/FooterPage';
export { Frame } from './layout/Frame';
export { GradientPage } from './layout/GradientPage';
export { AboveKeyboard, KeyboardAwareScroll } from './layout/KeyboardAwareScroll';
export { ListState, type ListStateProps, type ListStatus } from './layout/ListState';
export { LogoBackground } from './layout/LogoBackground';
export { Notice, NoticeText } from './layout/Notice';
export { PagedList } from './layout/PagedList';
export { RefreshControl } from './layout/RefreshControl';
export { Separator } from './layout/Separator';
export { Shimmer } from './layout/Shimmer';
export { SloganBanner } from './layout/SloganBanner';
export { SuccessPage, type SuccessPageProps } from './layout/SuccessPage';
export { Tabs } from './layout/Tabs';
export type { FormScroll } from './layout/useFieldInSight';
export { usePages } from './layout/usePages';
export { WarningFrame } from './layout/WarningFrame';

export { ActionSheet, type SheetAction } from './modals/ActionSheet';
export { BottomSheet } from './modals/BottomSheet';
export { ConfirmationDialog, type ConfirmationDialogProps } from './modals/ConfirmationDialog';
export { ConfirmationModal } from './modals/ConfirmationModal';
export { DialogButtons } from './modals/DialogButtons';
export { DialogEmblem, DialogTitle } from './modals/DialogCard';
export { FieldDialog } from './modals/FieldDialog';
export { FullScreenModal } from './modals/FullScreenModal';
export { HelpModal } from './modals/HelpModal';
export { Modal } from './modals/Modal';
export { ModalEndGameAnnouncement } from './modals/ModalEndGameAnnouncement';
export { ModalInputHyperlink } from './modals/ModalInputHyperlink';
export { GenericPostRequestModal, PostRequestModal, RequestStatusModalBody } from './modals/PostRequestModal';

export { BasePlanAlert } from './rows/BasePlanAlert';
export { ListItemOption, type ListItemOptionProps } from './rows/ListItemOption';
export { ListItemRadio } from './rows/ListItemRadio';
export { ListSelection } from './rows/ListSelection';

export { RtlView } from './rtl/RtlView';

export { SIZE } from './sizes';

export { ModalSelectSubscriptionActivate } from './subscriptions/ModalSelectSubscriptionActivate';
export { SubscriptionDetails } from './subscriptions/SubscriptionDetails';
export { getSubscriptionItems, type SummaryItem } from './subscriptions/subscriptionItems';
export { SubscriptionSummary, type SubscriptionSummaryProps } from './subscriptions/SubscriptionSummary';

export { DateTimeLabel, momentText } from './text/DateTimeLabel';
export { ErrorText } from './text/ErrorText';
export { Heading } from './text/Heading';
export { LinkedText } from './text/LinkedText';
export { LiveRegion, useAnnouncement } from './text/LiveRegion';
export { PageHeading, usePageStart } from './text/PageHeading';
export { TermsLine } from './text/TermsLine';
export { VelmoraText as Text } from './text/VelmoraText';

export { CommonStyles as CS } from './theme/CommonStyles';
export { useFrame } from './theme/frame';
export { useNativeDriver, useReducedMotion } from './theme/motion';
export { alarmColor, brandTextColor, quietTextColor, readableOn, type Fill } from './theme/readable';
export { Surface } from './theme/Surface';
export { useThemeColors } from './theme/ThemeColors';
