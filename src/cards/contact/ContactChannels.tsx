import { KovLinking } from '@/core/files';
import type { ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { defaultPhones, findHelpPhones } from '@/journeys/help/help-phones';
import { CardRows } from '@/journeys/pages/CardRows';
import { alertError } from '@/journeys/task/run';
import { WebPageLine } from '../pages/WebPageLine';
import { openWhatsApp, type PhoneGroup, phoneGroups } from './channels';

/** Phone numbers and chats. Tapping a number calls it. */
export default function ContactChannels({ navigation }: ScreenProps) {
  const { data = defaultPhones } = useAnswer(findHelpPhones);
  return (
    <ScreenContainer header="Atendimento">
      <CardRows>
        <NavigationLine
          chevron={false}
          label="Conversar no WhatsApp"
          prefixIconProps={{ name: 'plt-whatsapp' }}
          onPress={openWhatsApp}
        />
        <WebPageLine page="ENCONTRE_O_KOV" navigation={navigation} />
      </CardRows>
      {phoneGroups(data).map(renderPhoneGroup)}
    </ScreenContainer>
  );
}

const renderPhoneGroup = ({ title, phones }: PhoneGroup) => (
  <CardRows key={title} title={title}>
    {phones.map(({ phone, description }) => (
      <NavigationLine
        key={description}
        label={phone}
        description={description}
        prefixIconProps={{ name: 'telephone-circle' }}
        chevron={false}
        onPress={() => KovLinking.openURL(`tel:${phone.trim()}`).catch(alertError)}
      />
    ))}
  </CardRows>
);
