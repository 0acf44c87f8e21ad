import { bankChanged } from '@/core/query';
import { retry } from '../task/retry';
import { Message } from './Message';

/** Stands for a small part of a screen that couldn't be loaded: `<NotLoaded what="as devoluções deste Pix" />`. */
export const NotLoaded = ({ what }: { what: string }) => (
  <Message isPart iconName="ui-warning" title={`Não foi possível consultar ${what} agora.`} action={retry(null, bankChanged)} />
);
