/*
 * Sends two videos through the same departure to another app, one playing and one with its start
 * stubbed out, while fakes stand in for the video module and the navigation focus.
 */
import { render, screen } from '@testing-library/react-native';

import { followAppState } from '@/testing/app-state';
import { VideoPlayer } from '@/testing/fake-video';
import { Video } from '@/toolkit/views/video';

jest.mock('expo-video', () => require('@/testing/fake-video'));
jest.mock('@react-navigation/native', () => ({ useIsFocused: () => true }));

test('a video that plays goes on when it fills the screen, one that still loads stays silent in another app', () => {
  const appGoes = followAppState();
  const pause = jest.spyOn(VideoPlayer.prototype, 'pause');
  render(<Video autoPlay source="playing.mp4" />);
  expect(screen.getByTestId('playing.mp4')).toBeOnTheScreen();
  appGoes('background');
  expect(pause).not.toHaveBeenCalled();

  jest.spyOn(VideoPlayer.prototype, 'play').mockImplementation();
  render(<Video autoPlay source="loading.mp4" />);
  appGoes('background');
  // The spy sits on the prototype and both videos stay mounted, so this single call is the total
  // for the two players.
  expect(pause).toHaveBeenCalledTimes(1);
});
