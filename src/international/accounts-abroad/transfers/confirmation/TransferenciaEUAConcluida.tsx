/*
 * Shows the result of a confirmed transfer, with its amount, details, receipt and a way back to
 * the list. Everything is read from pronta in the draft, which the confirmation step has replaced
 * with the bank's answer laid over the prepared transfer. Whether it is scheduled decides both the
 * title and which list opens next.
 */
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { fact } from '@/journeys/pages/Details';
import { ResultScreen } from '@/journeys/pages/ResultScreen';
import { formatDay } from '../../frame/dates';
import { formatAmount } from '../../frame/money';
import { showList } from '../../frame/orderAbroad';
import { useRotulos } from '../../frame/store';
import { transferFlow } from '../flow';
import type { Transfer } from '../operations';
import { receiptOfTransfer } from '../receipt/receiptOfTransfer';
import { isScheduled } from '../receipt/scheduled';
import { debited, isEstimate } from '../timeline/items';

/** The transfer has been sent or scheduled. */
export default function TransferenciaEUAConcluida(props: FlowProps) {
  const { navigation } = props;
  const rotulos = useRotulos();
  const { draft } = useFlow(transferFlow, props);
  // The cast relies on the order of the steps: pronta is set before this screen is reached.
  const transfer = draft.pronta as Transfer;
  // The contract number can be missing, and then no receipt is offered.
  const { beneficiario, textoContrato } = transfer;
  return (
    <ResultScreen
      title={isScheduled(transfer) ? rotulos.transferenciaAgendada : rotulos.transferenciaEnviada}
      amount={formatAmount(debited(transfer), transfer.nomeMoedaDebito)}
      text={isEstimate(transfer) ? rotulos.cambioDoDia : undefined}
      details={[
        ...fact(rotulos.beneficiary, beneficiario.nomeBeneficiario),
        ...fact(rotulos.beneficiarioRecebe, formatAmount(transfer.valorCredito, transfer.nomeMoedaCredito)),
        ...fact(rotulos.date, formatDay(transfer.dataTransferencia)),
        ...fact(rotulos.contractNumber, textoContrato),
      ]}
      receipt={textoContrato ? receiptOfTransfer(textoContrato, transfer, navigation) : undefined}
      next={{
        label: rotulos.voltarTransferencias,
        // A scheduled transfer opens the list with isPlanned true, so the customer is led to where
        // it is shown.
        onPress: () => showList('TransferenciasTimeLine', navigation, { isPlanned: isScheduled(transfer) }),
      }}
      onClose={navigation.goBack}
    />
  );
}
