import { whenOf } from './dates';
import type { InboxMessage } from './InboxMessage';

interface Kind {
  code: string;
  name: string;
  iconName: string;
  /** Always listed, even without messages, so that customers see that nothing has arrived. */
  default?: boolean;
}

const kinds: Record<string, Kind> = {
  AVISOS: { code: '1', name: 'Avisos', iconName: 'ui-notification', default: true },
  VENCIMENTOS: { code: '6', name: 'Vencimentos', iconName: 'calendar-dollar', default: true },
  COMPRAS: { code: '3', name: 'Compras', iconName: 'credit-card', default: true },
  AGENDAMENTOS: { code: '2', name: 'Agendamentos', iconName: 'ui-calendar' },
  OFERTAS: { code: '5', name: 'Ofertas', iconName: 'rewards-gift' },
};

/** One row in the list of categories. */
export interface Category {
  categoryCode: string;
  categoryName: string;
  iconName: string;
  /** Title and time of the latest message. */
  categoryMessageTitle: string;
  categoryMessageHour: string;
  hasMessages: boolean;
  /** Number of unread messages. */
  naoLidaBadge: number;
}

export const getMessagesByCategory = (code: string | undefined, messages: InboxMessage[]) =>
  code ? messages.filter(({ codigoCategoria }) => codigoCategoria === code) : messages;

export const nonReadNotifications = (messages: InboxMessage[]) => messages.filter(({ lida }) => !lida);

/** The categories of these messages. Empty if there are no messages. */
export function buildCategoriesDataSource(messages: InboxMessage[]): Category[] {
  if (messages.length === 0) return [];
  const all = new Map(Object.values(kinds).map((kind) => [kind.code, kind]));
  // The bank may have added a category that we don't know.
  for (const { codigoCategoria: code, nomeCategoria: name = 'Outras' } of messages) {
    if (!all.has(code)) all.set(code, { code, name, iconName: 'ui-mail' });
  }
  return [...all.values()].flatMap((kind) => {
    const own = getMessagesByCategory(kind.code, messages);
    return own.length > 0 || kind.default ? categoryOf(kind, own) : [];
  });
}

const categoryOf = ({ code, name, iconName }: Kind, messages: InboxMessage[]): Category => ({
  categoryCode: code,
  categoryName: name,
  iconName,
  categoryMessageTitle: messages[0]?.titulo ?? 'Sem notificações',
  categoryMessageHour: messages[0] ? whenOf(messages[0]) : '',
  hasMessages: messages.length > 0,
  naoLidaBadge: nonReadNotifications(messages).length,
});
