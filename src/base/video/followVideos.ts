import { EventBus } from '@/core/events';

const load = () => import('./showVideo');

/** Any bundle can show a video above the screens, and take it away. */
export function followVideos(): void {
  EventBus.subscribe('SHOW_VIDEO', 'video', ({ videoId }) => void load().then(({ showVideo }) => showVideo(videoId)));
  EventBus.subscribe('CLOSE_VIDEO', 'video', () => void load().then(({ closeVideo }) => closeVideo()));
}
