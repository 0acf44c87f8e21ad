/*
 * Shows the prepared transfer, lets the customer choose a phone, and then changes to entering the
 * code. Both stages are one screen: sentTo is empty during the summary and holds the phone once a
 * code has been requested. ReleaseKey confirms the transfer, and its result replaces pronta in the
 * draft before the final screen opens.
 */
import { useState } from 'react';
import { SectionHeading } from '@/design-system/components/text/SectionHeading';
import { Title } from '@/design-system/components/text/Title';
import { ChoiceButton } from '@/journeys/asking/ChoiceButton';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { useBack } from '@/journeys/flow/useBack';
import { requestCode } from '@/journeys/sms-code/requestCode';
import { DebitAccount } from '../../account/DebitAccount';
import { AbroadScreen } from '../../frame/AbroadScreen';
import { tellFailure } from '../../frame/failures';
import { formatAmount } from '../../frame/money';
import { useConta, useRotulos } from '../../frame/store';
import { gerarChaveLiberacaoTransferenciaRequest, type Telefone } from '../../phones/operations';
import { PhoneChoice, useActivePhones } from '../../phones/PhoneChoice';
import { transferFlow } from '../flow';
import type { Transfer } from '../operations';
import { TransferSummary } from '../receipt/TransferSummary';
import { debited } from '../timeline/items';
import { ReleaseKey } from './ReleaseKey';

/** Summary of the transfer as prepared by the bank. It is sent with a code that one of the customer's phones receives. */
export default function TransferenciaEUAConfirmacao(props: FlowProps) {
  const { navigation } = props;
  const rotulos = useRotulos();
  const { siglaAgencia } = useConta();
  const { draft, finish } = useFlow(transferFlow, props);
  // Set by the beneficiary step, which doesn't go on without it.
  const transfer = draft.pronta as Transfer;
  const phones = useActivePhones();
  const [sentTo, setSentTo] = useState<Telefone>();
  // While the code is being entered, going back returns to the summary and the choice of phone.
  // Only from there does it leave the screen.
  useBack(() => (sentTo ? setSentTo(undefined) : navigation.goBack()));

  // Used for the first code and for resending, so both ask for the same type of transfer and the
  // same branch.
  const sendKey = ({ value }: Telefone) =>
    gerarChaveLiberacaoTransferenciaRequest({
      codigoTelefoneHabilitadoCliente: value,
      tipoTransferencia: draft.tipoTransferencia,
      numeroAgenciaCliente: siglaAgencia,
    });

  async function begin(phone: Telefone) {
    // The phone is kept only if the request succeeds. After a failure the summary stays, and the
    // customer can try again or choose another phone.
    if (await requestCode(() => sendKey(phone), tellFailure)) setSentTo(phone);
  }

  // Placed after all hooks, so that their order is the same in both stages.
  if (sentTo) {
    return (
      <ReleaseKey
        transfer={transfer}
        phone={sentTo}
        resend={() => sendKey(sentTo)}
        navigation={navigation}
        onDone={(pronta) => finish('TransferenciaEUAConcluida', { pronta })}
      />
    );
  }
  return (
    <AbroadScreen
      title={rotulos.confirmarTransferencia}
      footer={<ChoiceButton label={rotulos.enviarCodigo} chosen={phones.phone} onPress={begin} />}
    >
      <Title size="display">{formatAmount(debited(transfer), transfer.nomeMoedaDebito)}</Title>
      <DebitAccount />
      <TransferSummary transfer={transfer} />
      <SectionHeading>{rotulos.confirmacaoDeSeguranca}</SectionHeading>
      <PhoneChoice {...phones} />
    </AbroadScreen>
  );
}
