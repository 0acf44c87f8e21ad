// What other areas use of the messages. The screens are opened by their names.

export { LoadEarlierMessagesButton } from './chat/LoadEarlierMessagesButton';
export { MessageStatusTicks } from './chat/MessageStatusTicks';
export { MessagesDataSource } from './inbox/MessagesDataSource';
export { NotificationsCentralService } from './NotificationsCentralService';
export { OpsInfoRow } from './parts/OpsInfoRow';
export { showRetryErrorAlert } from './parts/showRetryErrorAlert';
