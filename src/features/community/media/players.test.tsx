import { act } from '@testing-library/react-native';
import { AppState } from 'react-native';

import { communityOf } from '../../../../service/features/community/state';
import { goBack, held, miss, openApp, press, see } from '../../../../test/app';
import { useUploads } from '../composer/uploads';
import type { CommunityPost } from '../records';
import { SoundPlayer } from './SoundPlayer';
import { VideoPlayer } from './VideoPlayer';

/** Replaces the players of expo-audio and expo-video, and reports their events. */
class PhonePlayer {
  playing = false;
  currentTime = 0;
  private listeners = new Map<string, (told: object) => void>();
  constructor(public address: string) {
    players.push(this);
  }
  addListener(event: string, listener: (told: object) => void) {
    this.listeners.set(event, listener);
    return { remove: () => this.listeners.delete(event) };
  }
  tell(more: object = {}) {
    const { playing, currentTime } = this;
    this.listeners.get('playbackStatusUpdate')?.({ isLoaded: true, playing, currentTime, duration: 83, ...more });
    this.listeners.get('playingChange')?.({ isPlaying: playing });
  }
  private become(playing: boolean) {
    this.playing = playing;
    this.tell();
  }
  play = () => this.become(true);
  pause = () => this.become(false);
  seekTo = async (seconds: number) => void (this.currentTime = seconds);
  setPlaybackRate = jest.fn();
  /** expo-audio only forgets the player: its sound goes on. */
  remove = () => undefined;
  release = () => void (this.playing = false);
  replace(address: string) {
    if (address === this.address) return;
    Object.assign(this, { address, currentTime: 0 });
    this.listeners.get('sourceChange')?.({});
  }
}
let players: PhonePlayer[] = [];
const playing = () => players.filter((player) => player.playing).map(({ address }) => address);
const mockPlayer = (address: string) => new PhonePlayer(address);
const mockOpening = jest.fn();
let screenOfVideo = { onFullscreenEnter: () => undefined as void, onFullscreenExit: () => undefined as void };
const mockVideoView = (given: typeof screenOfVideo) => void (screenOfVideo = given);
const leaveApp = () =>
  act(async () => {
    for (const [, listener] of jest.mocked(AppState.addEventListener).mock.calls) listener('background');
  });

jest.mock('expo-audio', () => ({
  setAudioModeAsync: async () => mockOpening(),
  createAudioPlayer: ({ uri }: { uri: string }) => mockPlayer(uri),
}));
jest.mock('expo-video', () => {
  const { useEffect, useState } = jest.requireActual<typeof import('react')>('react');
  const useVideoPlayer = (uri: string) => {
    const [player] = useState(() => mockPlayer(uri));
    useEffect(() => player.release, [player]);
    useEffect(() => player.replace(uri), [player, uri]);
    return player;
  };
  const VideoView = (given: typeof screenOfVideo) => {
    useEffect(() => mockVideoView(given), [given]);
    return null;
  };
  return { VideoView, useVideoPlayer };
});

// shows the players of a post without the rest of its card
jest.mock('../post/PostCard', () => ({ PostCard: ({ post }: { post: CommunityPost }) => mockCard(post) }));
const mockCard = ({ audio, files }: CommunityPost) =>
  audio ? <SoundPlayer address={audio.audio_path!} /> : <VideoPlayer videoId={` ${files[0]!.video_id} `} begins />;

/** A feed with a clip, a video, or both. */
const show = (...kinds: ('clip' | 'video')[]) => {
  players = [];
  return openApp({
    page: ['CommunityHomePage'],
    given({ service: { people, answer } }) {
      const community = communityOf(people);
      const first = (kind: string) =>
        community.posts.find(({ media }) => media.length === 1 && media[0]!.kind === kind)!;
      community.posts = kinds.map(first);
      if (kinds.length === 1) answer('video-player/*', { body: { request: { files: { progressive: [] } } }, times: 1 });
    },
  });
};

test('only one clip or video plays at a time, and none after its page or the app was left', async () => {
  await show('clip', 'video');
  await see('Quality: 720p');
  const [video] = players;
  expect(playing()).toEqual([video!.address]);
  await press('Play');
  await see('Pause');
  await see('01:23');
  expect(playing()).toEqual([expect.stringContaining('rain')]);

  await leaveApp();
  expect(playing()).toEqual([]);
  for (const leave of [() => press('Search'), () => press('Friends')]) {
    await press('Play');
    expect(playing()).toHaveLength(1);
    await leave();
    expect(playing()).toEqual([]);
    await goBack();
  }
  await press('Play');
  expect(playing()).toHaveLength(1);
  await goBack();
  expect(playing()).toEqual([]);
});

test('an own new post appears only when no clip plays, since it would push the player away', async () => {
  const { service } = await show('clip');
  await press('Play');
  await see('Pause');
  const asked = () => service.received('community-post/list').length;
  const before = asked();
  await act(async () => useUploads.setState({ done: 1 }));
  expect(asked()).toBe(before);
  await press('Pause');
  expect(asked()).toBe(before + 1);
});

test('a clip that becomes ready only after the app was left does not start', async () => {
  await show('clip');
  const { until, release } = held();
  mockOpening.mockReturnValueOnce(until);
  await press('Play');
  const { currentState } = AppState;
  AppState.currentState = 'background';
  await leaveApp();
  await release();
  AppState.currentState = currentState;
  expect(players).toHaveLength(1);
  expect(playing()).toEqual([]);
});

test('a clip that has ended can be played again, and one with an error stops', async () => {
  await show('clip');
  await press('Play');
  await see('Pause');
  const [clip] = players;
  await act(async () => {
    Object.assign(clip!, { playing: false, currentTime: 83 });
    clip!.tell({ didJustFinish: true });
    // the last status that an iPhone reports
    clip!.tell({ currentTime: 82.999999999, isBuffering: true });
  });
  await see('00:00');
  await press('Play again');
  expect(clip).toMatchObject({ playing: true, currentTime: 0 });
  await act(async () => clip!.tell({ error: 'gone' }));
  await see('Play');
  expect(playing()).toEqual([]);
});

test('a video waits until the host has processed it, plays in the best quality, and goes on at the same place in another', async () => {
  await show('video');
  await see('Video is optimizing...Please refresh soon');
  await press('Refresh');
  await press('Quality: 720p');
  await miss('240p');
  players[0]!.currentTime = 30;
  await press('360p');
  await see('Quality: 360p');
  expect(players).toEqual([expect.objectContaining({ playing: true, currentTime: 30 })]);
  expect(playing()).toEqual([expect.stringContaining('360p')]);
});

test('a video plays on in full screen, though Android then reports the app as in the background', async () => {
  await show('video');
  await press('Refresh');
  await see('Quality: 720p');
  await act(async () => screenOfVideo.onFullscreenEnter());
  await leaveApp();
  expect(playing()).toHaveLength(1);
  await act(async () => screenOfVideo.onFullscreenExit());
  await leaveApp();
  expect(playing()).toEqual([]);
});
