// What other areas use of the messages. The screens are opened by their names.

export { MessagesDataSource } from './inbox/MessagesDataSource';
