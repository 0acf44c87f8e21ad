/*
 * Turns the registration system's menu entries into entries the app can open. The name in valor is
 * the key: a basic name brings its own icon and screen.
 */
import { NavigationTypes, type ScreenFor } from '@/core/navigation';
import type { Entry } from '@/journeys/entries';
import type { MenuEntry } from './operations';

/** Entries that every customer has, by the names in the registration system. */
const basics: Record<string, { iconName: string; screen: ScreenFor }> = {
  'Dados Pessoais': { iconName: 'user-information', screen: 'RegistrationPersonalData' },
  'E-mails': { iconName: 'ui-mail', screen: 'RegistrationEmails' },
  Telefones: { iconName: 'ui-phone', screen: 'RegistrationPhones' },
  Endereços: { iconName: 'ui-location', screen: 'RegistrationAddresses' },
};

/**
 * Looks at own keys only, so a name such as "toString" doesn't count as basic.
 */
const isBasic = ({ valor = '' }: MenuEntry) => Object.hasOwn(basics, valor);

/** The restricted menu only has the basic entries. */
export const getMenuList = (entries: MenuEntry[], restricted: boolean): MenuEntry[] =>
  restricted ? entries.filter(isBasic) : entries;

/**
 * "Telefones" opens RegistrationPhones whatever tela says; "Prova de vida" gets the icon
 * ui-register and opens its tela.
 */
export function toEntry({ valor = '', tela }: MenuEntry): Entry {
  const { iconName = 'ui-register', screen = tela } = basics[valor] ?? {};
  return { id: valor, label: valor, iconName, target: { type: NavigationTypes.SCREEN, target: screen } };
}
