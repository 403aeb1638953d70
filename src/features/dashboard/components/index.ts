export { MessageBackdrop } from './MessageBackdrop';
export { DefensiveView, TabBarScene } from './TabBarScene';
