import { changeAnswer, fetchAnswer, useAnswer } from '@/core/query';
import { scopedStore } from '@/core/state';
import { type Card, type Cards, findCard, readCards } from './card';
import { requestCardData } from './operations';

/** A setting of a card account that applies from the invoice's next closing on. */
export interface InvoiceSetting {
  numeroContaCartao: number;
  name: 'diaVencimentoConta' | 'indicadorDebitoContaCorrente' | 'indicadorEmissaoExtratoFatura';
  value: string | number;
}

/** What the bank has accepted, but doesn't tell yet: until the next closing, its answers may contain the former settings. */
const useAccepted = scopedStore<InvoiceSetting[]>('session', () => []);

const withSetting = (cards: Card[], { numeroContaCartao, name, value }: InvoiceSetting) =>
  cards.map((card) => (card.numeroContaCartao === numeroContaCartao ? { ...card, [name]: value } : card));

async function findCards(): Promise<Cards> {
  const found = readCards(await requestCardData());
  const isUntold = ({ numeroContaCartao, name, value }: InvoiceSetting) =>
    findCard(found.cards, { cardAccountNumber: numeroContaCartao })?.[name] !== value;
  // Once the bank tells a setting itself, it can also change elsewhere.
  useAccepted.setState(useAccepted.getState().filter(isUntold), true);
  return { ...found, cards: useAccepted.getState().reduce(withSetting, found.cards) };
}

export const useCards = () => useAnswer(findCards);
export const loadCards = () => fetchAnswer(findCards);

/** "Final 4821" for the number of a card account: customers can have several cards with the same name. Undefined if it isn't known. */
export function useEndings() {
  const { data } = useCards();
  return (cardAccountNumber: number) => {
    const ending = findCard(data?.cards ?? [], { cardAccountNumber })?.quatroUltimosDigitosCartao;
    return ending ? `Final ${ending}` : undefined;
  };
}

/** Shows a change that the bank has accepted, without waiting for a reload. */
export const editCards = (edit: (cards: Card[]) => Card[]): void =>
  changeAnswer(findCards, undefined, (held) => ({ ...held, cards: edit(held.cards) }));

/** Shows a changed setting of the invoice, without waiting for a reload. */
export function keepSetting(setting: InvoiceSetting): void {
  const isOther = ({ numeroContaCartao, name }: InvoiceSetting) =>
    numeroContaCartao !== setting.numeroContaCartao || name !== setting.name;
  useAccepted.setState([...useAccepted.getState().filter(isOther), setting], true);
  editCards((cards) => withSetting(cards, setting));
}
