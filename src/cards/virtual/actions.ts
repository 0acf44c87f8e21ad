import { passGate } from '@/core/authorisation';
import type { Navigation } from '@/core/navigation';
import { writeMoney } from '@/core/text';
import { showToast } from '@/design-system/components/overlay/showToast';
import { ask, tell } from '@/journeys/asking/ask';
import { newIn } from '@/journeys/order/newIn';
import { run } from '@/journeys/task/run';
import { askCardPassword, signWithCard } from '../credential';
import { paramsOf } from '../options';
import { showPage } from '../pages';
import { type Card, commandCards, loadCards, nameCard, numberOf } from '../store';
import { requestCreateVirtualCard, requestDeleteVirtualCard } from './operations';
import { translate, VirtualCardLimitTexts } from './texts';
import { formatExpirationDate, membersOf, type Settings, sendSettings, settingsOf, termsOf, virtualCardsOf } from './virtualCard';

const LISTS = ['VirtualCardsScreen', 'AppKov.VirtualCards'] as const;
export type VirtualCardList = (typeof LISTS)[number];

export async function createVirtualCard(parent: Card, settings: Settings, navigation: Navigation) {
  // The list, to which customers go afterwards, needs the password too.
  if (!(await passGate(navigation.navigate)) || !(await askCardPassword(parent))) return;
  const { numeroContaCartao } = parent;
  const terms = termsOf(settings, parent);
  const isSent = (card: Card) => {
    const found = settingsOf(card);
    return found !== undefined && JSON.stringify(termsOf(found, card)) === JSON.stringify(terms);
  };
  const done = await signWithCard(parent, {
    title: `Criar cartão virtual ${settings.name.trim()}`,
    leave: () => navigation.push('VirtualCardsScreen', paramsOf(parent)),
    send: (entradaValidacaoSenha6): Promise<object> =>
      requestCreateVirtualCard({ numeroContaCartao, ...terms, entradaValidacaoSenha6 }),
    ...newIn(
      async () => virtualCardsOf((await loadCards()).cards, parent),
      ({ id }) => id,
      isSent,
    ),
  });
  if (!done) return;
  // Customers who came through the introduction have no list to return to.
  const former = navigation.getState().routes.at(-2)?.name;
  const list = LISTS.find((name) => name === former);
  const showList = () =>
    list ? navigation.navigate(list, paramsOf(parent)) : navigation.replace('VirtualCardsScreen', paramsOf(parent));
  const details = [
    { label: 'Apelido', value: settings.name.trim() },
    { label: VirtualCardLimitTexts.cardLimit.title, value: writeMoney(settings.limit) },
    { label: 'Validade', value: formatExpirationDate(settings.expiry) },
  ];
  const text = `As compras vêm na fatura do ${nameCard(parent)}.`;
  const next = { label: 'Ver cartão virtual' };
  showPage(navigation, 'FeedbackFlow', { title: 'Cartão virtual criado', text, details, next, onClose: showList });
}

export async function saveVirtualCardSettings(card: Card, settings: Settings, navigation: Navigation) {
  const send = () => sendSettings(card, settings);
  // The next change sends all settings again, and would undo this one if the list couldn't be reloaded until then.
  const becomes = membersOf(card, settings);
  if (!(await run(() => commandCards({ name: 'virtual card', send, card, becomes })))) return;
  showToast({ message: translate('cards.virtualCards.virtualCardSettings.updatedSuccessfully') });
  navigation.goBack();
}

export async function deleteVirtualCard(card: Card, navigation: Navigation) {
  const key = 'cards.virtualCards.virtualCard.deleteCard';
  const agrees = await ask({
    icon: 'bin',
    title: translate(`${key}.request.title`, { name: card.name }),
    text: translate(`${key}.request.description`),
    yes: translate(`${key}.request.confirmButton`),
    no: translate(`${key}.request.cancelButton`),
    critical: true,
  });
  if (!agrees) return;
  const send = () => requestDeleteVirtualCard({ numeroPlastico: numberOf(card) });
  if (!(await run(() => commandCards({ name: 'virtual card', send, card })))) return;
  navigation.goBack();
  const close = translate(`${key}.response.okButton`);
  tell({ icon: 'bin', title: 'Cartão virtual excluído', yes: close });
}
