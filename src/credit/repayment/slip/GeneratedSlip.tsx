/*
 * Shows an issued payment slip from its route params: the amount, the due date and the code, which
 * can be copied or opened as a PDF. It doesn't issue the slip, so the caller must pass amounts and
 * dates that are already formatted. LoanSlipSummary reaches it by resetting the stack, PaymentSlip
 * by navigating on top, and the back handling covers both.
 */
import type { ScreenProps } from '@/core/navigation';
import { formatTypedLine } from '@/core/text/bill-code';
import { Card } from '@/design-system/components/card/Card';
import { Button } from '@/design-system/components/press/Button';
import { SectionHeading } from '@/design-system/components/text/SectionHeading';
import { Title } from '@/design-system/components/text/Title';
import { AmountHead } from '@/journeys/amounts/AmountHead';
import { showDocument } from '@/journeys/documents/showDocument';
import { useBack } from '@/journeys/flow/useBack';
import { Details, fact } from '@/journeys/pages/Details';
import { Note } from '@/journeys/pages/Note';
import { WaitingNote } from '@/journeys/pendencies/WaitingNote';
import { copyText } from '@/journeys/task/copyText';
import { resetToMyLoans } from '../../contracts/queries';
import { CreditPage } from '../../shared/CreditPage';
import { renderSlip } from '../operations';
import type { SlipParams } from './slip';

/** The payment slip for instalments, for a financing contract or for returning a loan. */
export default function GeneratedSlip({ navigation, route }: ScreenProps<SlipParams>) {
  // Without details, the page falls back to the number of instalments. That default reads
  // numberInstallment, which must therefore be destructured before it.
  const {
    barCode,
    installmentValue,
    dueDate,
    numberInstallment,
    note,
    details = fact('Parcelas', numberInstallment),
  } = route.params;
  // After endOnSlip this is the only route, so there is nothing to go back to and the customer
  // lands on their loans instead.
  useBack(() => (navigation.getState().routes.length > 1 ? navigation.goBack() : resetToMyLoans(navigation)));

  // The PDF is requested only on demand, with the unformatted barCode; formatTypedLine is just for
  // display.
  const showFile = () => showDocument(() => renderSlip({ codigoLinhaBloqueto: barCode }), { fileName: 'Boleto.pdf' }, navigation);

  return (
    <CreditPage
      heading="Boleto"
      footer={
        <>
          <Button label="Copiar código" onPress={() => copyText(barCode)} />
          <Button label="Ver PDF" kind="transparent" onPress={() => void showFile()} />
        </>
      }
    >
      <AmountHead amount={installmentValue} text={`Vence em ${dueDate}`} />
      <WaitingNote about={barCode} />
      <SectionHeading>Código do boleto</SectionHeading>
      <Card>
        <Title size="small">{formatTypedLine(barCode)}</Title>
      </Card>
      <Details title="Com este pagamento" details={details} />
      <Note>{note ?? 'Pague em qualquer banco até o vencimento. Depois dele, gere um novo boleto.'}</Note>
    </CreditPage>
  );
}
