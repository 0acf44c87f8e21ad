import { Button } from '@/design-system/components/press/Button';
import type { FlowProps } from '@/journeys/flow/flow';
import { Note } from '@/journeys/pages/Note';
import { QuoteScreen } from '../QuoteScreen';
import { useQuote } from '../quote';
import { BeneficiaryRows } from './BeneficiaryRows';

export default function BeneficiariesStep(props: FlowProps) {
  const quote = useQuote(props);
  return (
    <QuoteScreen quote={quote} title="Quem vai receber o seguro?" next={{ onPress: () => quote.next() }}>
      {!quote.draft.beneficiaries?.length && <Note>Se você não indicar ninguém, o valor vai todo para os Herdeiros Legais.</Note>}
      <BeneficiaryRows quote={quote} />
      <Button label="Adicionar beneficiário" kind="secondary" width="auto" onPress={() => quote.show('BeneficiaryScreen')} />
    </QuoteScreen>
  );
}
