/*
 * Sums up the draft, has the customer sign it and sends it to the bank. Starting, changing and
 * ending a conversion share one request, in which product code 0 means the end. The result screen
 * follows only if signing gives a result.
 */
import { Button } from '@/design-system/components/press/Button';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { sign } from '@/journeys/order/sign';
import { Details, fact } from '@/journeys/pages/Details';
import { ConversionStep } from './ConversionStep';
import { type ConversionDraft, conversionFlow, endsConversion } from './flow';
import { confirmAutomaticConversion, type Enrolment, findConversion } from './operations';

/**
 * ConversionSuccess shows the same details. When a conversion ends, share and day no longer
 * matter, so just the product so far is shown.
 */
export function describeConversion(draft: ConversionDraft) {
  const { productSelect, currentProduct, terms } = draft;
  if (endsConversion(draft)) return fact('Até agora', currentProduct?.nomeProduto);
  return [
    { label: 'Seus pontos viram', value: productSelect.nomeProduto },
    { label: 'Quanto', value: terms.percentualConversao === 100 ? 'Todos' : `${terms.percentualConversao}%` },
    { label: 'Quando', value: `Todo dia ${terms.diaConversao}` },
  ];
}

export default function Step3CashbackAutomatic(props: FlowProps) {
  const { draft, finish } = useFlow(conversionFlow, props);
  const ends = endsConversion(draft);
  const action = ends ? 'Parar a conversão' : 'Ativar conversão';

  async function confirm() {
    const enrolment = { codigoProduto: draft.productSelect.codigoProduto, ...draft.terms };
    // Object.entries loses the key types, and lookUp needs them to compare each setting with the
    // bank's.
    const settings = Object.entries(enrolment) as [keyof Enrolment, number][];
    const done = await sign({
      title: action,
      repeatable: true,
      send: (password) => confirmAutomaticConversion(enrolment, password),
      // Tells from the bank's current conversion whether the request took effect. An end needs no
      // conversion to be left. Otherwise product, share and day must all match: 50 per cent on day
      // 10 isn't confirmed by 100 per cent on day 10.
      async lookUp() {
        const { adesaoAtual: current } = await findConversion();
        const isSet = ends ? !current : settings.every(([name, value]) => current?.[name] === value);
        // The bank's current conversion doesn't include the date of the first one, so none can be
        // given here.
        return isSet ? { dataPrimeiraConversao: '' } : undefined;
      },
    });
    if (done) finish('ConversionSuccess', { firstDay: done.answer.dataPrimeiraConversao });
  }
  return (
    <ConversionStep
      step={3}
      title="Confira antes de confirmar"
      text={ends ? 'Você pode voltar a converter quando quiser.' : 'Você pode mudar ou parar quando quiser.'}
      footer={<Button label={action} onPress={() => void confirm()} />}
    >
      <Details details={describeConversion(draft)} />
    </ConversionStep>
  );
}
