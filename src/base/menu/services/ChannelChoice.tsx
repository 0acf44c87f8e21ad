/*
 * Offers the ways to talk to the bank as a fixed list of entries. Whether the chat and WhatsApp
 * are visible is decided by functions, so login and feature value are read when the list asks, not
 * when the module loads. The phone numbers have no such condition, so this screen isn't empty for
 * visitors.
 */
import { FeatureFlag } from '@/core/features';
import { NavigationTypes, type ScreenProps, screenRecord } from '@/core/navigation';
import { open } from '@/core/open';
import { onlyDigits } from '@/core/text';
import { KovUser } from '@/core/user';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Title } from '@/design-system/components/text/Title';
import { chatTarget } from '@/engagement/chatTarget';
import { type Entry, EntryList } from '@/journeys/entries';

const whatsApp = () => onlyDigits(FeatureFlag.getFeatureValue('WHATSAPP_CENTRAL_RELACIONAMENTO'));

const channels: Entry[] = [
  {
    id: 'CHAT_SERVICE',
    label: 'Conversar pelo Chat',
    iconName: 'ui-chat',
    visibleWhen: () => KovUser.isUserLoggedIn(),
    target: (navigation) => void open(chatTarget(), navigation),
  },
  {
    id: 'WHATSAPP_SERVICE',
    label: 'Ser atendido pelo WhatsApp',
    iconName: 'whatsapp-line',
    // A value without digits becomes an empty string, which hides the entry instead of opening a
    // link without a number.
    visibleWhen: () => Boolean(whatsApp()),
    // The link adds 55 itself, so the feature value must hold the number without that prefix.
    target: (navigation) =>
      void open({ type: NavigationTypes.EXTERNAL_APP, target: `whatsapp://send?phone=55${whatsApp()}` }, navigation),
  },
  {
    id: 'OTHER_PHONES',
    label: 'Outros números de telefone',
    iconName: 'telephone-circle',
    target: screenRecord('Phones'),
  },
];

export default function ChannelChoice({ navigation }: ScreenProps) {
  return (
    <ScreenContainer header="Fale com o Kov">
      <Title>Como deseja ser atendido?</Title>
      <EntryList title="ATENDIMENTO DIGITAL" entries={channels} navigation={navigation} />
    </ScreenContainer>
  );
}
