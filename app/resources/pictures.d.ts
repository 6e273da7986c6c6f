declare module '*.png' {
  import type { ImageRequireSource } from 'react-native';

  const picture: ImageRequireSource;
  export default picture;
}

declare module '*.jpg' {
  import type { ImageRequireSource } from 'react-native';

  const picture: ImageRequireSource;
  export default picture;
}

declare module '*.mp4' {
  /** The number under which the player finds the video. */
  const video: number;
  export default video;
}
