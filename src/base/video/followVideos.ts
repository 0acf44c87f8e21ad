import { EventBus } from '@/core/events';

const load = () => import('./showVideo');

/** Lets any bundle open and close a video above the screens. */
export function followVideos(): void {
  EventBus.subscribe('SHOW_VIDEO', 'video', ({ videoId }) => void load().then(({ showVideo }) => showVideo(videoId)));
  EventBus.subscribe('CLOSE_VIDEO', 'video', () => void load().then(({ closeVideo }) => closeVideo()));
}
