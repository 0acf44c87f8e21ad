/*
 * Shows the bank's contact channels and the customer's own manager as lines that start a call or a
 * chat. The two are loaded separately. The channels go through `Loaded`, while the manager's card
 * stays away until a manager has arrived, so a failure there leaves the phone numbers usable.
 */
import { KovLinking } from '@/core/files';
import type { ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { onlyDigits } from '@/core/text';
import { KovUser } from '@/core/user';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { CardRows } from '@/journeys/pages/CardRows';
import { Loaded } from '@/journeys/pages/Loaded';
import { alertError } from '@/journeys/task/run';
import { CreditPage } from '../../shared/CreditPage';
import type { Tracked } from '../../shared/events';
import { type Channels, getSacInformation, postClientManagerInformation } from './operations';

const PHONES: [keyof Channels, string][] = [
  ['kovRelationshipCenter', 'Central de Relacionamento'],
  ['sacKov', 'SAC'],
  ['careForPeopleDisabilities', 'Para quem não ouve ou não fala'],
  ['ombudsmanKov', 'Ouvidoria'],
];

/**
 * `address` is put in front of the bare digits, so "(11) 4000-1234" is opened as 1140001234 after
 * the prefix. The WhatsApp prefix already contains the country code 55, so its number must come
 * without one.
 */
function channel(label: string, number: string, { icon = 'ui-phone', address = 'tel:' } = {}) {
  // If the address can't be opened, the customer gets an alert instead of a press that does
  // nothing.
  const open = () => void KovLinking.openURL(address + onlyDigits(number)).catch(alertError);
  return (
    <NavigationLine
      chevron={false}
      key={label}
      label={label}
      description={number}
      prefixIconProps={{ name: icon }}
      onPress={open}
    />
  );
}

/** Only uses the current login, because other accounts on this phone may belong to someone else. */
async function loadManager() {
  const codigoCliente = KovUser.mci;
  // Without a customer code no request is made. That case and an answer without a manager both end
  // as `null`.
  return (codigoCliente && (await postClientManagerInformation({ codigoCliente }))) || null;
}

export default function HelpScreen(_: ScreenProps<Tracked>) {
  const channels = useAnswer(getSacInformation);
  const manager = useAnswer(loadManager).data;
  return (
    <CreditPage heading="Ajuda">
      <Loaded query={channels}>
        {(numbers) => (
          <CardRows title="Fale com a gente">
            {channel('WhatsApp', numbers.whatsAppAttendance, { icon: 'whatsapp-line', address: 'https://wa.me/55' })}
            {PHONES.map(([name, label]) => channel(label, numbers[name]))}
          </CardRows>
        )}
      </Loaded>
      {manager && <CardRows title="Seu gerente">{channel(manager.nome, manager.telefone)}</CardRows>}
    </CreditPage>
  );
}
