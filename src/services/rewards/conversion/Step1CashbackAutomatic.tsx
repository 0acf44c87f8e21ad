/*
 * Starts the conversion flow: it turns the parameters of the choice screen into the draft that the
 * later steps share, and explains what the choice means. The wording depends on whether the choice
 * ends the conversion. Points still on their way to Dotz are mentioned, because the new choice
 * doesn't redirect them.
 */
import { Button } from '@/design-system/components/press/Button';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { Details, fact } from '@/journeys/pages/Details';
import { Note } from '@/journeys/pages/Note';
import { writePts } from '../points/balance';
import { ConversionStep } from './ConversionStep';
import { type ConversionDraft, conversionFlow, endsConversion } from './flow';

type Params = Omit<ConversionDraft, 'terms' | 'firstDay'>;

/**
 * Starts from the customer's current share and day, so that a change of product keeps them. With
 * no conversion yet, the draft starts at 100 per cent on day 10.
 */
const draftOf = ({ productSelect, currentProduct, pendencyDotz }: Params): ConversionDraft => ({
  productSelect,
  currentProduct,
  pendencyDotz,
  terms: { percentualConversao: currentProduct?.percentualConversao ?? 100, diaConversao: currentProduct?.diaConversao ?? 10 },
});

/** Explains the customer's choice. */
export default function Step1CashbackAutomatic(props: FlowProps<Params>) {
  const { draft, next } = useFlow(conversionFlow, props, draftOf);
  const { productSelect, currentProduct, pendencyDotz } = draft;
  const text = endsConversion(draft)
    ? 'Seus pontos ficam guardados, e você decide quando usar cada um.'
    : 'Todo mês, seus pontos são convertidos sem você pedir.';
  return (
    <ConversionStep
      step={1}
      title={endsConversion(draft) ? 'Parar de converter?' : productSelect.nomeProduto}
      text={text}
      footer={<Button label="Continuar" onPress={() => void next()} />}
    >
      <Details details={fact('Hoje', currentProduct?.nomeProduto)} />
      {pendencyDotz && (
        <Note>{`${writePts(pendencyDotz.quantidadePonto)} já estão a caminho do Dotz e não mudam de destino.`}</Note>
      )}
    </ConversionStep>
  );
}
