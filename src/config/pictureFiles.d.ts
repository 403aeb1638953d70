// An imported picture is a number on the phones and a record { uri, width, height } in a browser.
declare module '*.png' {
  import type { ImageRequireSource, ImageURISource } from 'react-native';

  const picture: ImageRequireSource | ImageURISource;
  export default picture;
}

declare module '*.jpg' {
  export { default } from '*.png';
}

declare module '*.gif' {
  export { default } from '*.png';
}
