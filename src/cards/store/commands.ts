import { passGate } from '@/core/authorisation';
import type { KovError } from '@/core/errors';
import { KovNavigation } from '@/core/navigation';
import { bankChanged } from '@/core/query';
import type { Effect } from '@/core/request';
import { scopedStore } from '@/core/state';
import { flag } from '@/core/text';
import { settle } from '@/journeys/order/settle';
import { alertError } from '@/journeys/task/run';
import { Unconfirmed } from '@/journeys/task/uncertain';
import { wayOut } from '@/journeys/task/wayOut';
import { KovAlert } from '@/ui-kit/overlays/KovAlert';
import { abroadSetting, abroadState } from '../codes';
import { type Card, findCard, keyOf } from './card';
import {
  requestCardTemporaryBlock,
  requestCardUnblock,
  requestDisableCardForWordWideUse,
  requestEnableCardForWorldWideUse,
  requestModifyOptionAutomaticDebit,
} from './operations';
import { editCards, type InvoiceSetting, keepSetting, loadCards } from './store';

/** The name of the running command, so that its control can show progress. */
export const useRunningCommand = scopedStore<string | undefined>('session', () => undefined);

interface Command {
  name: string;
  send(): Promise<Effect>;
  /** The changed card, and its members afterwards. Without them, it's deleted. Without a card, the list is reloaded. */
  card?: Card;
  becomes?: Partial<Card>;
  /** Where the bank lists the card, if it isn't among the others. */
  list?(): Promise<Card[]>;
  /** Use this instead of `card` for what only applies from the invoice's next closing on. */
  invoiceSetting?: InvoiceSetting;
  /** Failed requests aren't reported to the customer. Refusals by the bank ("N") and unconfirmed changes still are. */
  isQuiet?: boolean;
  /** Tells the customer that the change wasn't made. The default is an alert. It never gets an expired session. */
  tell?(error: KovError): void;
}

const alertRefusal = (error: KovError) => alertError(error, { title: 'Opa...' });

const listAll = async () => (await loadCards()).cards;

/** The bank has several values for some settings, and a request for use abroad may still be pending. */
function settingIn(card: Partial<Card>, name: keyof Card) {
  if (name === 'indicadorHabilitacaoExterior') return abroadSetting(card[name]);
  return name === 'codigoEstadoIndicadorSemContato' ? Boolean(card[name]) : card[name];
}

/** Whether the bank's list shows the change. */
async function isMade({ card, becomes, list = listAll, invoiceSetting }: Command): Promise<boolean> {
  const cards = await list();
  if (invoiceSetting) {
    const { numeroContaCartao: cardAccountNumber, name, value } = invoiceSetting;
    return findCard(cards, { cardAccountNumber })?.[name] === value;
  }
  if (!card) return false;
  const found = cards.find(({ id }) => id === card.id);
  if (!becomes || !found) return !becomes && !found;
  return (Object.keys(becomes) as (keyof Card)[]).every((name) => settingIn(found, name) === settingIn(becomes, name));
}

const FOUND: Effect = { indicadorEfetivacaoTransacao: 'S' };

/**
 * Changes a card. Runs one change at a time and needs an authorised phone. If the change fails or can't be confirmed, the
 * customer is told and it returns false.
 */
export async function commandCards(command: Command): Promise<boolean> {
  const { name, send, card, becomes, invoiceSetting, isQuiet, tell = alertRefusal } = command;
  if (useRunningCommand.getState()) return false;
  useRunningCommand.setState(name, true);
  try {
    if (!(await passGate(KovNavigation.navigation?.navigate))) return false;
    const ending = await settle<Effect>({
      send,
      lookUp: async () => ((await isMade(command)) ? FOUND : undefined),
    });
    if (ending.kind !== 'refused') bankChanged();
    if (ending.kind === 'done' && card && ending.answer !== FOUND) editCards(becomes ? setting(card, becomes) : without(card));
    if (ending.kind === 'done' && invoiceSetting) keepSetting(invoiceSetting);
    if (ending.kind === 'refused') {
      if (wayOut(ending.error)) alertError(ending.error);
      // A refusal inside of an answer has no code.
      else if (!isQuiet || !ending.error.code) tell(ending.error);
    }
    if (ending.kind === 'unknown') alertError(new Unconfirmed(ending));
    return ending.kind === 'done';
  } finally {
    useRunningCommand.setState(undefined, true);
  }
}

const without = (card: Card) => (cards: Card[]) => cards.filter(({ id }) => id !== card.id);
export const setting = (card: Card, members: Partial<Card>) => (cards: Card[]) =>
  cards.map((each) => (each.id === card.id ? { ...each, ...members } : each));

const switches = {
  blocked: {
    member: 'indicadorBloqueioProvisorio',
    send: (card: Card, on: boolean) => (on ? requestCardTemporaryBlock(keyOf(card)) : requestCardUnblock(keyOf(card))),
  },
  abroad: {
    member: 'indicadorHabilitacaoExterior',
    send(card: Card, on: boolean) {
      const request = on ? requestEnableCardForWorldWideUse : requestDisableCardForWordWideUse;
      return request({ ...keyOf(card), codigoModalidade: String(card.codigoModalidadeCartao) });
    },
  },
  automaticDebit: {
    member: 'indicadorDebitoContaCorrente',
    send: (card: Card, on: boolean) =>
      requestModifyOptionAutomaticDebit({ ...keyOf(card), numeroPlastico: '', indicadorDebitoContaCorrente: flag(on) }),
  },
} as const;

type CardSwitch = keyof typeof switches;

/** Sends the requested value, whatever the card's current one is. The command is named after the switch. */
export async function changeCard(
  card: Card,
  name: CardSwitch,
  on: boolean,
  how?: Partial<Pick<Command, 'isQuiet' | 'send' | 'tell' | 'list'>>,
): Promise<boolean> {
  if (name === 'abroad' && abroadState(card.indicadorHabilitacaoExterior) === 'pending') {
    KovAlert.alert('Já existe um pedido de habilitação no exterior para este cartão.');
    return false;
  }
  const { member, send } = switches[name];
  const value = flag(on);
  const shown =
    member === 'indicadorDebitoContaCorrente'
      ? { invoiceSetting: { numeroContaCartao: card.numeroContaCartao, name: member, value } }
      : { card, becomes: { [member]: value } };
  return commandCards({ name, send: () => send(card, on), ...shown, ...how });
}
