/*
 * Shows the payment slip of one invoice and lets the customer copy its code. The amounts and the
 * date arrive with the navigation, and only the code is requested from the bank, so the heading
 * doesn't have to wait for it. The amounts are in reais and are converted to cents before they are
 * written.
 */
import type { ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { writeMoney } from '@/core/text';
import { formatTypedLine } from '@/core/text/bill-code';
import { Card } from '@/design-system/components/card/Card';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { SectionHeading } from '@/design-system/components/text/SectionHeading';
import { Title } from '@/design-system/components/text/Title';
import { Details, fact } from '@/journeys/pages/Details';
import { Loaded } from '@/journeys/pages/Loaded';
import { Note } from '@/journeys/pages/Note';
import { copyText } from '@/journeys/task/copyText';
import { centsOf, formatDate } from '../model';
import { InvoiceAmount } from './InvoiceAmount';
import { LateNote } from './LateNote';
import { requestBillet } from './operations';

/**
 * The two numbers identify the slip in the request; the other fields are only for display.
 */
interface BilletRecord {
  numeroSequencialFaturamento: number;
  numeroContaCartao: number;
  dataFatura: string;
  /** In reais, like the minimum payment. */
  totalValue: number;
  valorPagamentoMinimoFatura: number;
}

/** The bar code with which the invoice can be paid at any bank. */
export default function Billet({ route }: ScreenProps<{ billet: BilletRecord }>) {
  // Whatever isn't taken out by name here ends up in `key` and is sent with the request. A new
  // display field in BilletRecord must therefore be taken out here too.
  const { dataFatura, totalValue, valorPagamentoMinimoFatura: minimum, ...key } = route.params.billet;
  const slip = useAnswer(requestBillet, key);
  // Undefined until the bank has answered, which keeps the copy button out of the footer while
  // there is nothing to copy. The button copies the line as the bank sent it, while the card below
  // shows it formatted for reading.
  const line = slip.data?.linhaDigitavel;
  return (
    <ScreenContainer header="Boleto da fatura" footer={line && <Button label="Copiar código" onPress={() => copyText(line)} />}>
      <InvoiceAmount amount={centsOf(totalValue)} about={formatDate(dataFatura)} />
      <Details details={fact('Pagamento mínimo', minimum > 0 && writeMoney(centsOf(minimum)))} />
      <SectionHeading>Código do boleto</SectionHeading>
      <Loaded query={slip} isPart>
        {({ linhaDigitavel }) => (
          <Card>
            <Title size="small">{formatTypedLine(linhaDigitavel)}</Title>
          </Card>
        )}
      </Loaded>
      <Note>Informe o valor ao pagar. O limite volta quando o banco receber o pagamento.</Note>
      <LateNote due={dataFatura} />
    </ScreenContainer>
  );
}
