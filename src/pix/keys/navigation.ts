import { KovBundleNavigation } from '@/core/bundles';
import { KovNavigation, type Navigation, routeTo, type ScreenFor, type ScreenProps } from '@/core/navigation';
import { GO_BACK_DEFAULT_PATH, KEY_SCREENS } from './constants';
import type { KeyRecord } from './operations';
import { stateOf } from './status';

/** Of a screen about one key. */
export type KeyScreenProps = ScreenProps<{ key: KeyRecord }>;

const steps = Object.values<string>(KEY_SCREENS).filter((name) => name !== GO_BACK_DEFAULT_PATH);

/** The screens below: up to the list of keys, or up to the screen that needed a key. */
function routesBelow(navigation: Navigation) {
  const { routes } = navigation.getState();
  return routes.slice(0, routes.findLastIndex(({ name }) => !steps.includes(name)) + 1);
}

export function goBackToKeys(navigation: Navigation) {
  const { length } = routesBelow(navigation);
  if (length === 0) KovBundleNavigation.closeBundle();
  else navigation.pop(navigation.getState().routes.length - length);
}

/** Returns to the choice of the key if that screen is still open, otherwise to the start. */
export function startNewRegistration(navigation: Navigation) {
  const { routes } = navigation.getState();
  const choices: string[] = [KEY_SCREENS.DICT_KEYS_SUGGESTION, KEY_SCREENS.DICT_KEY_SELECTION];
  const choice = routes.findLastIndex(({ name }) => choices.includes(name));
  if (choice >= 0) return navigation.pop(routes.length - 1 - choice);
  const below = routesBelow(navigation);
  KovNavigation.reset(below.length, [...below, routeTo(KEY_SCREENS.DICT_ACCOUNT_SELECTION)], navigation);
}

/** The screen on which a registration continues, depending on the key's state. */
export function nextScreenOf(key: KeyRecord): ScreenFor<{ key: KeyRecord }> {
  switch (stateOf(key)) {
    case 'AWAITING_SIGNATURE':
      return KEY_SCREENS.DICT_KEY_SIGNATURE;
    case 'AWAITING_CODE':
      return KEY_SCREENS.DICT_CODE_VALIDATION;
    case 'HELD_ELSEWHERE':
    case 'HELD_BY_OTHER':
      return KEY_SCREENS.DICT_PARTICIPATION_INSTITUTION;
    case 'ACTIVE':
      return KEY_SCREENS.DICT_KEY_REGISTER_SUCCESS;
    default:
      return KEY_SCREENS.DICT_KEY_DETAIL_NOTIFICATION;
  }
}

/** Replaces a screen that has done its job, so that the customer can't return to it. */
export const moveOn = (key: KeyRecord, navigation: Navigation) => navigation.replace(nextScreenOf(key), { key });

export const openKey = (key: KeyRecord, navigation: Navigation) =>
  navigation.navigate(KEY_SCREENS.DICT_KEY_DETAIL, {
    code: key.codigoProprietarioConta,
    sequentialKey: key.codigoSequencialContaTransacaoNegocio,
  });
