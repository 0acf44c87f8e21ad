// What other areas use of the messages. The screens are opened by their names.

export { MessagesDataSource } from './inbox/MessagesDataSource';
export { NotificationsCentralService } from './NotificationsCentralService';
export { OpsInfoRow } from './parts/OpsInfoRow';
export { showRetryErrorAlert } from './parts/showRetryErrorAlert';
