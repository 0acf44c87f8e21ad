import { Platform } from 'react-native';
import { KovLinking } from '@/core/files';
import type { PhoneSet } from '@/journeys/help/help-phones';

/** Numbers that exist only for cards. The bank's general numbers are published by its editors. */
const ContactPhones = {
  PHONE_RELATIONSHIP_CENTER: '4004 0001',
  PHONE_RELATIONSHIP_CENTER_INTERNATIONAL: '+55 61 4004 0001',
  PHONE_CALL_CENTER_AND_SAC: '0800 404 0722',
};

export interface PhoneGroup {
  title: string;
  phones: { phone: string; description: string }[];
}

const lineOf = ({ phoneNumber, title, subtitle }: PhoneSet) => ({ phone: phoneNumber, description: `${title}\n${subtitle}` });

export const phoneGroups = ([centre, inclusive, ombudsman]: PhoneSet[]): PhoneGroup[] => [
  {
    title: 'Dúvidas, perda e roubo',
    phones: [
      { phone: ContactPhones.PHONE_RELATIONSHIP_CENTER, description: 'Capitais e regiões metropolitanas' },
      { phone: centre.phoneNumber, description: 'Demais cidades' },
      { phone: ContactPhones.PHONE_RELATIONSHIP_CENTER_INTERNATIONAL, description: 'Do exterior' },
      lineOf(inclusive),
    ],
  },
  {
    title: 'Reclamações e cancelamentos',
    phones: [{ phone: ContactPhones.PHONE_CALL_CENTER_AND_SAC, description: 'SAC' }, lineOf(ombudsman)],
  },
];

const MESSAGING_LINK = 'whatsapp://send?phone=556140040001';
const URL_MARKET = Platform.OS === 'ios' ? 'itms-apps://search?term=' : 'market://details?id=';

/** Customers without the app are sent to the phone's app store. */
export const openWhatsApp = () =>
  KovLinking.openURL(MESSAGING_LINK)
    .catch(() => KovLinking.openURL(`${URL_MARKET}com.whatsapp`))
    .catch(() => {});
