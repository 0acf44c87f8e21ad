import { screensFor } from '@/core/bundles';

const preview = () => import('@/journeys/documents/DocumentPreviewScreen');
const download = () => import('../conversation/ChatDownloadView');
const home = () => import('./AttendanceHomeScreen');

/** These screens are in the base bundle, so that an invitation can open the chat on top of any other bundle. */
export const chatScreens = screensFor(['customer'], {
  chatMirvo: () => import('./AttendanceChatScreen'),
  PreviewFileToSend: preview,
  ChatDownloadView: download,
  ChatMirvoFaleCom: home,
  Chat: () => import('./DebatesScreen'),
  ChatFaleCom: () => import('../debates/DebateChatScreen'),
  // The servers also use these three spellings.
  previewFileToSend: preview,
  chatDownloadView: download,
  chatMirvoFaleCom: home,
});
