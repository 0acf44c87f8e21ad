import { choose } from '@/journeys/asking/choose';
import { KEY_TYPES, type KeyType } from '../../shared/key';

/** Some numbers are valid both as a CPF and as a phone number, so we have to ask. */
export const askKind = (digits: string) =>
  choose<KeyType>({
    title: `${digits} é um CPF ou um celular?`,
    options: [
      { label: 'CPF', iconName: 'ui-user', value: KEY_TYPES.CPF },
      { label: 'Celular', iconName: 'ui-phone', value: KEY_TYPES.PHONE },
    ],
  });
