import { track } from '@/core/analytics';
import { passGate } from '@/core/authorisation';
import type { Navigation } from '@/core/navigation';
import { run } from '@/journeys/task/run';
import { isYes } from '../codes';
import { askCardPassword, forgetCardPassword } from '../credential';
import { hindranceOf, type Onboarding, showPage, tellFailure } from '../pages';
import type { Card } from '../store';

/** One thing that the centre offers for a card. `T` is what it loads first. */
export interface CardOption<T = any> {
  /** Also the `action` of "ChooseCard", by which a menu entry opens it. */
  id: string;
  label: string | ((card: Card) => string);
  /** A second line, such as the present state. */
  description?: string | ((card: Card) => string | undefined);
  iconName: string;
  /** `quick`: a tile below the card. `invoice` and `card`: the rows of that name. `more`: in the sheet "Mais opções". */
  place: 'quick' | 'invoice' | 'card' | 'more';
  /** The card's indicator that offers it. */
  flag?: Extract<keyof Card, `indicador${string}`>;
  visibleWhen?(card: Card): boolean;
  /** Not for a card that is blocked or waits for its release. */
  needsWorkingCard?: boolean;
  /** The end of the event's name: "SOLICITAR_2a_VIA". */
  event?: string;
  /** Only from a released phone. */
  gate?: boolean;
  /** Asks for the card password first. It lasts until the customer is back in the centre. */
  password?: boolean;
  load?(card: Card): Promise<T>;
  /** Pages that come in place of the target, while there is nothing to show yet. */
  onboarding?(opening: Opening<T>): Onboarding | undefined;
  /** A screen, which gets `cardId` and `cardAccountNumber`, or whatever else is to happen. */
  target: string | ((opening: Opening<T>) => unknown);
}

export interface Opening<T = unknown> {
  card: Card;
  navigation: Navigation;
  loaded: T;
}

/** Checks that what is loaded fits who takes it. */
export const defineCardOption = <T = undefined>(option: CardOption<T>): CardOption => option;

export const isOffered = ({ flag, visibleWhen, needsWorkingCard }: CardOption, card: Card) =>
  (!flag || isYes(String(card[flag]))) && visibleWhen?.(card) !== false && !(needsWorkingCard && hindranceOf(card));

export const textOf = (text: CardOption['description'], card: Card) => (typeof text === 'function' ? text(card) : text);

/** What a screen about a card is opened with. */
export const paramsOf = (card: Card) => ({ cardId: card.id, cardAccountNumber: card.numeroContaCartao });

const CENTRE = 'TELA_HOME_NOVA_CENTRAL_CARTOES';
export const trackCentre = (name: string) => track({ category: CENTRE, action: 'CLICK', name: `${CENTRE}||${name}` });

export async function openCardOption(option: CardOption, card: Card, navigation: Navigation): Promise<void> {
  const { event, gate, password, load, onboarding, target } = option;
  if (event) trackCentre(`ACESSOS_RAPIDOS||${event}`);
  forgetCardPassword();
  if (gate && !(await passGate(navigation.navigate))) return;
  if (password && !(await askCardPassword(card))) return;
  const answer = load ? await run(async () => ({ loaded: await load(card) }), tellFailure(navigation)) : { loaded: undefined };
  if (!answer) return forgetCardPassword();

  const opening = { card, navigation, ...answer };
  const pages = onboarding?.(opening);
  if (pages) showPage(navigation, 'OnboardingCarousel', pages);
  else if (typeof target === 'string') navigation.navigate(target, paramsOf(card));
  else await target(opening);
}
