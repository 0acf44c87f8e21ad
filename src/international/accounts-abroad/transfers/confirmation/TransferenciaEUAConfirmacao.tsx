import { Title } from '@/design-system/components/text/Title';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { AbroadScreen } from '../../frame/AbroadScreen';
import { formatAmount } from '../../frame/money';
import { useRotulos } from '../../frame/store';
import { transferFlow } from '../flow';
import type { ReadyTransfer } from '../operations';
import { DebitAccount } from '../receipt/DebitAccount';
import { TransferSummary } from '../receipt/TransferSummary';

/** What the bank has made of the transfer. The key that comes by SMS sends it. */
export default function TransferenciaEUAConfirmacao(props: FlowProps) {
  const rotulos = useRotulos();
  const { draft } = useFlow(transferFlow, props);
  const transfer = draft.pronta as ReadyTransfer;
  const total = formatAmount(transfer.valorTotalTransferencia, transfer.nomeMoedaDebito);
  return (
    <AbroadScreen title={rotulos.confirmarTransferencia}>
      <Title size="display">{total}</Title>
      <DebitAccount />
      <TransferSummary transfer={transfer} />
    </AbroadScreen>
  );
}
