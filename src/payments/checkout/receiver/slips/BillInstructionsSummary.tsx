/*
 * Shows a new slip before it is issued, lets its instructions be edited, and then orders it. The
 * draft is first converted to the field names and formats that the order and the editors use, and
 * this one object serves both. An instruction with a problem is marked in its row and also stops
 * the order. After success, the screens of the flow make way for the slip's detail screen.
 */
import { withDots } from '@/core/date';
import { type Route, routeTo } from '@/core/navigation';
import { inReais, Money, onlyDigits } from '@/core/text';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { showToast } from '@/design-system/components/overlay/showToast';
import { foldText } from '@/design-system/search/matchesText';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { newIn } from '@/journeys/order/newIn';
import { order } from '@/journeys/order/order';
import { CardRows } from '@/journeys/pages/CardRows';
import { Details, fact } from '@/journeys/pages/Details';
import { Page } from '../shared/Page';
import { replaceFrom } from '../shared/replaceFrom';
import { tellProblem } from '../shared/tellProblem';
import { type BillParams, billFlow, newBill } from './bills';
import { editorParams } from './instructions/editor';
import { instructionLines } from './instructions/lines';
import { issueBill, listBills, STATUS_CODE } from './operations';

/** Summary of a new slip. Its instructions can be edited from here. */
export default function BillInstructionsSummary(props: FlowProps<BillParams>) {
  const { navigation } = props;
  const { draft, show } = useFlow(billFlow, props, newBill);
  const { covenantData, dadosBoleto, instructions } = draft;
  // The three named fields have to be converted below. The remaining texts already have the names
  // that the order uses.
  const { valor, dataVencimento, documentoPagador, ...texts } = dadosBoleto;
  // Converted fields come last, so they win over anything of the same name in the texts or
  // instructions. The payer's document loses its punctuation, and the due date goes from slashes
  // to dots.
  const bill = {
    ...texts,
    ...instructions,
    documentoPagador: onlyDigits(documentoPagador),
    valorOriginalTituloCobranca: valor,
    dataVencimentoTituloCobranca: withDots(dataVencimento),
  };
  const lines = instructionLines(instructions, bill.dataVencimentoTituloCobranca);
  // Takes the form and everything above it off the stack, so going back from the new slip doesn't
  // return to a draft that was already issued. With the contract, form and summary open, the
  // contract and the slip's detail remain.
  const leaveFor = (next: Route) => replaceFrom(['BillEmission'], [next], navigation);

  async function issue() {
    // Only the first problem is told, even if several rows show one. The sentence gets its full
    // stop here.
    const problem = lines.find((line) => line.problem)?.problem;
    if (problem) return tellProblem(`${problem}.`);
    // To recognise the new slip among the contract's unpaid ones, payer, due date and amount must
    // all agree. Names are folded before comparing, and amounts are compared in cents, so decimal
    // fractions don't matter. Slips that are equal in all three can be told apart only by number.
    const done = await order({
      title: `Emitir boleto de ${inReais(valor)} para ${bill.nomePagador}`,
      // Pushed on top instead of replacing the flow, so going back leads to this summary again.
      leave: () => navigation.push('BillList', { covenantData, billType: 'open' }),
      send: () => issueBill({ ...covenantData, ...bill }),
      ...newIn(
        () => listBills({ ...covenantData, codigoEstadoTituloCobranca: STATUS_CODE.NOT_PAID }),
        ({ numeroBoleto }) => numeroBoleto,
        (listed) =>
          foldText(listed.nomePagador) === foldText(bill.nomePagador ?? '') &&
          withDots(listed.dataVencimento) === bill.dataVencimentoTituloCobranca &&
          Money.cents(listed.valorOriginal) === Money.cents(valor),
      ),
    });
    // Without a result the draft stays open here.
    if (!done) return;
    leaveFor(routeTo('BillDetail', { covenantData, billNumber: done.answer.numeroBoleto }));
    showToast({ message: 'Boleto emitido' });
  }

  return (
    <Page title="Instruções" next={{ label: 'Emitir boleto', onPress: () => void issue() }}>
      <Details
        title={texts.descricaoDocumento}
        details={[
          ...fact('Valor', inReais(valor)),
          ...fact('Vencimento', dataVencimento),
          ...fact('Seu número', texts.seuNumero),
          ...fact('Pagador', texts.nomePagador),
        ]}
      />
      <CardRows title="Instruções de cobrança">
        {lines.map(({ title, editor, text, problem, testID }) => (
          <NavigationLine
            key={title}
            testID={testID}
            label={title}
            description={text}
            errorMessage={problem}
            prefixIconProps={problem ? { name: 'close-circle' } : undefined}
            onPress={() => show(editor, { covenantData, ...editorParams(bill) })}
          />
        ))}
      </CardRows>
    </Page>
  );
}
