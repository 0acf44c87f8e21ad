import { useState } from 'react';
import { bankChanged, untilRenewed } from '@/core/query';
import { retry } from '../task/retry';
import { Message } from './Message';

/** Stands for a small part of a screen that couldn't be loaded: `<NotLoaded what="as devoluções deste Pix" />`. */
export function NotLoaded({ what }: { what: string }) {
  const [isTrying, setTrying] = useState(false);
  async function tryAgain() {
    setTrying(true);
    bankChanged();
    await untilRenewed();
    setTrying(false);
  }
  const action = isTrying ? undefined : retry(null, tryAgain);
  return <Message isPart iconName="ui-warning" title={`Não foi possível consultar ${what} agora.`} action={action} />;
}
