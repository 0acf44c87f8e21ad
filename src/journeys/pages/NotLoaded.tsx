import { bankChanged } from '@/core/query';
import { retry } from '../task/retry';
import { withoutPart } from './failure';
import { Message } from './Message';

/** Stands for a small part of a screen that couldn't be loaded: `<NotLoaded what="as devoluções deste Pix" />`. */
export const NotLoaded = ({ what }: { what: string }) => (
  <Message isPart iconName="ui-warning" title={withoutPart(what)} action={retry(null, bankChanged)} />
);
