/*
 * Lets the customer pick an active phone and sends it a link that releases this device.
 * `useActivePhones` holds the choice that the radio buttons and the footer button share, and the
 * button hands the chosen phone to `sendLink`. While the screen is open, `useRelease` waits for
 * the link, and a successful release goes back.
 */
import type { ScreenProps } from '@/core/navigation';
import { Paragraph } from '@/design-system/components/text/Paragraph';
import { ChoiceButton } from '@/journeys/asking/ChoiceButton';
import { Message } from '@/journeys/pages/Message';
import { AbroadScreen } from '../frame/AbroadScreen';
import { useRotulos } from '../frame/store';
import { PhoneChoice, useActivePhones } from './PhoneChoice';
import { useRelease } from './release';

/** Explains that transfers need a device that has been authorised. */
export default function HabilitarDispositivo({ navigation }: ScreenProps) {
  const rotulos = useRotulos();
  const phones = useActivePhones();
  const { phone } = phones;
  // The flag comes from a store and not from this screen, so reopening the screen after a request
  // can still show the waiting text.
  const { enviouSMSATOB, sendLink } = useRelease(navigation.goBack);

  return (
    <AbroadScreen
      title={rotulos.liberarDispositivo}
      footer={
        <ChoiceButton
          kind={enviouSMSATOB ? 'secondary' : 'primary'}
          label={enviouSMSATOB ? rotulos.enviarOutroLink : rotulos.enviarLink}
          chosen={phone}
          onPress={sendLink}
        />
      }
    >
      {enviouSMSATOB ? (
        <Message iconName="ui-mobile" title={rotulos.linkEnviado} text={rotulos.linkEnviadoTexto} />
      ) : (
        <Paragraph>{rotulos.liberarDispositivoTexto}</Paragraph>
      )}
      <PhoneChoice {...phones} />
    </AbroadScreen>
  );
}
