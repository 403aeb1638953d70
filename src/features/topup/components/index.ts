export * from './TopUpPostRequestModal';
