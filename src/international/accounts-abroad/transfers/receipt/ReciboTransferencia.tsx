/*
 * Shows one transfer that the list has handed over in the route's parameters. With a number, the
 * full receipt is loaded and the footer offers the PDF, and for scheduled transfers also the
 * cancellation. Without a number there is nothing to ask the bank for, so the summary is drawn
 * from the list's data and the footer stays empty.
 */
import type { ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { showToast } from '@/design-system/components/overlay/showToast';
import { Button } from '@/design-system/components/press/Button';
import { DebitAccount } from '../../account/DebitAccount';
import { AbroadScreen, LoadedAbroad } from '../../frame/AbroadScreen';
import { useRotulos } from '../../frame/store';
import { getReciboComprovanteTransferencia, type Transfer } from '../operations';
import { cancelTransfer } from './cancelTransfer';
import { receiptOfTransfer } from './receiptOfTransfer';
import { isScheduled, receiptTitle } from './scheduled';
import { TransferSummary } from './TransferSummary';

/** A past or scheduled transfer. Scheduled ones can be cancelled here. */
export default function ReciboTransferencia({ navigation, route: { params } }: ScreenProps<{ transferencia: Transfer }>) {
  const rotulos = useRotulos();
  const { transferencia } = params;
  const { textoContrato } = transferencia;

  async function cancel(contract: string) {
    // False covers both a customer who decided to keep the transfer and an order that brought no
    // result. In both cases the screen stays open, so that the customer can try again.
    if (!(await cancelTransfer(contract))) return;
    // The transfer in the parameters is out of date once it is cancelled, so the screen closes
    // before the message appears.
    navigation.goBack();
    showToast({ message: rotulos.transferenciaCancelada });
  }

  return (
    <AbroadScreen
      title={receiptTitle(transferencia, rotulos)}
      footer={
        textoContrato && (
          <>
            <Button label={rotulos.verPdf} onPress={receiptOfTransfer(textoContrato, transferencia, navigation).open} />
            {isScheduled(transferencia) && (
              <Button label={rotulos.cancelarTransferencia} kind="transparent" onPress={() => void cancel(textoContrato)} />
            )}
          </>
        )
      }
    >
      <DebitAccount />
      {textoContrato ? <Booked listed={transferencia} contract={textoContrato} /> : <TransferSummary transfer={transferencia} />}
    </AbroadScreen>
  );
}

/** The receipt. If the bank has none yet, customers see what the list says. */
function Booked({ contract, listed }: { contract: string; listed: Transfer }) {
  const receipt = useAnswer(getReciboComprovanteTransferencia, { textoReferencia: contract });
  // While the receipt is loading, `data` stays undefined, so the list's possibly incomplete data
  // doesn't flash up first. It steps in only after an error.
  const data = receipt.data ?? (receipt.error ? listed : undefined);
  return <LoadedAbroad query={{ ...receipt, data }}>{(transfer) => <TransferSummary transfer={transfer} />}</LoadedAbroad>;
}
