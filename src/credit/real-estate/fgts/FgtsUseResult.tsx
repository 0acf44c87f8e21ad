import { writeMoney } from '@/core/text';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { ResultScreen } from '@/journeys/pages/ResultScreen';
import { purposes, totalOf } from './draft';
import { fgtsFlow } from './flow';

/** Says only what is certain: the bank has the request, but the fund may take days to pay, and may pay less than the whole debt. */
export default function FgtsUseResult(props: FlowProps) {
  const { navigation } = props;
  const { draft } = useFlow(fgtsFlow, props);
  const aim = draft.option === purposes.SETTLE ? 'quitar seu financiamento' : 'diminuir suas parcelas';
  return (
    <ResultScreen
      title="Uso do FGTS confirmado"
      amount={writeMoney(totalOf(draft.accountList))}
      text={`O valor vai do seu FGTS para ${aim}. Confira as parcelas antes do próximo vencimento.`}
      onClose={() => navigation.goBack()}
      next={{ label: 'Ver financiamento' }}
    />
  );
}
