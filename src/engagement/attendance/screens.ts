import { screens } from '@/core/bundles';

const preview = () => import('@/journeys/documents/DocumentPreviewScreen');
const download = () => import('../conversation/ChatDownloadView');
const home = () => import('./AttendanceHomeScreen');

/** They belong to the base bundle, so an invitation opens the chat over whichever bundle is in front. */
export const chatScreens = screens({
  chatMirvo: () => import('./AttendanceChatScreen'),
  PreviewFileToSend: preview,
  ChatDownloadView: download,
  ChatMirvoFaleCom: home,
  Chat: () => import('./DebatesScreen'),
  ChatFaleCom: () => import('../debates/DebateChatScreen'),
  // The servers know three of them by these names too.
  previewFileToSend: preview,
  chatDownloadView: download,
  chatMirvoFaleCom: home,
});
