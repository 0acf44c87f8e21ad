/*
 * Opens the floating player as an overlay and closes it by the same id; the key gives another
 * video a fresh view.
 */
import { closeOverlay, openOverlay } from '@/design-system/overlay';
import { FloatingVideoView } from './FloatingVideoView';

const PLAYER = 'floating video';

export const closeVideo = () => closeOverlay(PLAYER);

export const showVideo = (videoId: string) =>
  openOverlay({
    id: PLAYER,
    content: <FloatingVideoView key={videoId} videoId={videoId} onClose={closeVideo} />,
    position: 'full',
    backdrop: 'none',
    onBack: 'close',
  });
