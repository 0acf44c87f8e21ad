// For use by other areas. Screens are opened by name.

export { MessagesDataSource } from './inbox/MessagesDataSource';
export { NotificationsCentralService } from './NotificationsCentralService';
export { OpsInfoRow } from './parts/OpsInfoRow';
export { showRetryErrorAlert } from './parts/showRetryErrorAlert';
