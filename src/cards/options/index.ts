import { track } from '@/core/analytics';
import { passGate } from '@/core/authorisation';
import { missingNeed } from '@/core/bundles';
import type { Navigation, ScreenFor } from '@/core/navigation';
import { isYes } from '@/core/text';
import type { Entry } from '@/journeys/entries';
import { run } from '@/journeys/task/run';
import { askCardPassword, forgetCardPassword } from '../credential';
import { hindranceOf, type Onboarding, showPage, tellFailure } from '../pages';
import type { Card } from '../store';

/** An option for a card. `T` is the type of what it loads first. */
export interface CardOption<T = any> {
  /** Also the `action` with which menu entries open "ChooseCard". */
  id: string;
  label: string | ((card: Card) => string);
  /** A second line, for example the current state. */
  description?: string | ((card: Card) => string | undefined);
  iconName: string;
  /** `quick`: a tile below the card. `invoice` and `card`: the rows with these names. `more`: in the sheet "Mais opções". */
  place: 'quick' | 'invoice' | 'card' | 'more';
  /** The option is only offered if this indicator of the card is on. */
  flag?: Extract<keyof Card, `indicador${string}`>;
  visibleWhen?(card: Card): boolean;
  /** Not offered for cards that are blocked or not yet activated. */
  needsWorkingCard?: boolean;
  /** The last part of the analytics event, for example "SOLICITAR_2a_VIA". */
  event?: string;
  /** Needs an authorised phone. */
  gate?: boolean;
  /** Asks for the card password first. It stays valid until the customer returns to the card centre. */
  password?: boolean | ((card: Card) => boolean);
  /** What the target needs, loaded before it opens. */
  loadFirst?(card: Card): Promise<T>;
  /** Introductory pages, shown instead of the target as long as there is nothing to see there. */
  onboarding?(opening: Opening<T>): Onboarding | undefined;
  /** A screen, which gets `cardId` and `cardAccountNumber`, or a function. */
  target: CardScreen | ((opening: Opening<T>) => unknown);
  /** Adds something to the list on the target's screen, such as a new virtual card. */
  creation?: CardScreen;
}

export interface Opening<T = unknown> {
  card: Card;
  navigation: Navigation;
  loaded: T;
}

/** Makes the type checker compare what `loadFirst` returns with what the other members expect. */
export const defineCardOption = <T = undefined>(option: CardOption<T>): CardOption => option;

/** The bank's indicators are about the card, but some screens aren't for every customer who has one. */
const isForCustomer = ({ target }: CardOption) => typeof target === 'function' || !missingNeed({ target });

export const isOffered = (option: CardOption, card: Card) =>
  (!option.flag || isYes(String(card[option.flag]))) &&
  option.visibleWhen?.(card) !== false &&
  !(option.needsWorkingCard && hindranceOf(card)) &&
  isForCustomer(option);

const textOf = (text: CardOption['description'], card: Card) => (typeof text === 'function' ? text(card) : text);

/** Parameters for screens about one card. */
export const paramsOf = (card: Card) => ({ cardId: card.id, cardAccountNumber: card.numeroContaCartao });
export type CardScreen = ScreenFor<ReturnType<typeof paramsOf>>;

const CENTRE = 'TELA_HOME_NOVA_CENTRAL_CARTOES';
export const trackCentre = (name: string) => track({ category: CENTRE, action: 'CLICK', name: `${CENTRE}||${name}` });

export async function openCardOption(option: CardOption, card: Card, navigation: Navigation): Promise<void> {
  const { event, gate, password, loadFirst, onboarding, target } = option;
  if (event) trackCentre(`ACESSOS_RAPIDOS||${event}`);
  forgetCardPassword();
  if (gate && !(await passGate(navigation.navigate))) return;
  const isSecret = typeof password === 'function' ? password(card) : password;
  if (isSecret && !(await askCardPassword(card))) return;
  const answer = loadFirst
    ? await run(async () => ({ loaded: await loadFirst(card) }), tellFailure(navigation))
    : { loaded: undefined };
  if (!answer) return forgetCardPassword();

  const opening = { card, navigation, ...answer };
  const pages = onboarding?.(opening);
  if (pages) showPage(navigation, 'OnboardingCarousel', pages);
  else if (typeof target === 'string') navigation.navigate(target, paramsOf(card));
  else await target(opening);
}

/** The option as a row, a tile or an entry of a menu. */
export const entryOf = (option: CardOption, card: Card) =>
  ({
    id: option.id,
    label: textOf(option.label, card) ?? '',
    description: textOf(option.description, card),
    iconName: option.iconName,
    target: (navigation) => void openCardOption(option, card, navigation),
  }) satisfies Entry;
