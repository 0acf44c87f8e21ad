/*
 * Shows what is about to be sent and takes the code from the SMS, whose check is what confirms the
 * transfer. The code goes from SmsCode through check to confirmTransfer, and a confirmed transfer
 * is handed to the parent through onDone. The parent also supplies resend, so this component keeps
 * no state of its own.
 */
import type { Navigation } from '@/core/navigation';
import { Paragraph } from '@/design-system/components/text/Paragraph';
import { Title } from '@/design-system/components/text/Title';
import { SmsCode } from '@/journeys/sms-code/SmsCode';
import { withoutLoader } from '@/journeys/task/run';
import { AbroadScreen } from '../../frame/AbroadScreen';
import { formatAmount } from '../../frame/money';
import { useRotulos } from '../../frame/store';
import { codeTexts } from '../../phones/codeTexts';
import type { Telefone } from '../../phones/operations';
import type { Transfer } from '../operations';
import { debited, leavesLater } from '../timeline/items';
import { confirmTransfer } from './confirmTransfer';

interface Props {
  transfer: Transfer;
  phone: Telefone;
  navigation: Navigation;
  resend(): Promise<unknown>;
  /** The bank has carried out the transfer, or scheduled it. */
  onDone(transfer: Transfer): void;
}

/** The customer enters the code from the SMS, which sends the transfer. */
export function ReleaseKey({ transfer, phone, navigation, resend, onDone }: Props) {
  const rotulos = useRotulos();
  const amount = formatAmount(debited(transfer), transfer.nomeMoedaDebito);
  const name = transfer.beneficiario.nomeBeneficiario;

  async function check(key: string) {
    // Comes back empty if nobody knows the result, and then onDone isn't called. Otherwise the
    // answer is laid over the prepared transfer: an answer of null or {} changes nothing, and the
    // amounts and beneficiary remain for the next screen.
    const done = await withoutLoader(() => confirmTransfer(transfer, key, navigation));
    // The bank may only answer that the transfer was made.
    if (done) onDone({ ...transfer, ...done.answer });
  }

  // The onDone of SmsCode does nothing because check has already reported the transfer. The button
  // names the amount, and says schedule instead of transfer if the money leaves later.
  return (
    <AbroadScreen title={rotulos.confirmarTransferencia}>
      <Title size="display">{amount}</Title>
      {name && <Paragraph>{`${rotulos.para} ${name}`}</Paragraph>}
      <Paragraph>{`${rotulos.enviamosSms} ${phone.label}.`}</Paragraph>
      <SmsCode
        texts={{ ...codeTexts(rotulos), confirm: `${leavesLater(transfer) ? rotulos.agendar : rotulos.transferir} ${amount}` }}
        waitsForPress
        check={check}
        resend={resend}
        onDone={() => {}}
      />
    </AbroadScreen>
  );
}
