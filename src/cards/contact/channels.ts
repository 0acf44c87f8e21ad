import { Platform } from 'react-native';
import { KovLinking } from '@/core/files';
import type { PhoneSet } from '@/journeys/help/help-phones';

/** The lines that only the cards have. The others are the bank's, as its editors publish them. */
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

/** Who lacks the application is led to it in the phone's store. */
export const openWhatsApp = () =>
  KovLinking.openURL(MESSAGING_LINK)
    .catch(() => KovLinking.openURL(`${URL_MARKET}com.whatsapp`))
    .catch(() => {});
