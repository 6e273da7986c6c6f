/*
 * Renders the phone's player muted and with sound, and reads from the mocked library's props
 * whether the display may sleep.
 */
import { render, screen } from '@testing-library/react-native';
import Video from 'react-native-video';
import type * as phone from './VideoPlayer';

// `ViewType` has to be an object here, because the player reads a member of it while it renders.
jest.mock('react-native-video', () => ({ __esModule: true, default: () => null, ViewType: {} }));

const { VideoPlayer } = jest.requireActual<typeof phone>('./VideoPlayer.tsx');

test.each([
  ['a silent video lets the phone lock', true, false],
  ['a video with sound keeps the phone awake', false, true],
])('%s', (_, muted, staysAwake) => {
  render(<VideoPlayer source="https://videos.example/dish.mp4" muted={muted} repeat />);
  // The library's own default is true.
  const { preventsDisplaySleepDuringVideoPlayback = true } = screen.UNSAFE_getByType(Video).props;
  expect(preventsDisplaySleepDuringVideoPlayback).toBe(staysAwake);
});
