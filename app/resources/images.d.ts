declare module '*.png' {
  import type { ImageRequireSource } from 'react-native';

  const image: ImageRequireSource;
  export default image;
}

declare module '*.jpg' {
  import type { ImageRequireSource } from 'react-native';

  const image: ImageRequireSource;
  export default image;
}

declare module '*.mp4' {
  /** The asset id that the video player takes. */
  const video: number;
  export default video;
}
