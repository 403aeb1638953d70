export * from './TopUpPostRequestModal';
export { MainButton } from './MainButton';
