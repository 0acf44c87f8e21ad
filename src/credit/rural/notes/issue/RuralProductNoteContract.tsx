/*
 * Last step of issuing a note: shows the simulated cost and guarantee, then has the customer sign.
 * The screen asks for no new terms; it reads them from the flow's draft, and the costs from the
 * simulation stored there by the step before. Signing goes through the contract operation for the
 * draft's type of note. Alongside it, sign receives a way to recognise the new note in the
 * customer's list. When an answer comes back, the flow finishes on the result screen.
 */
import { withSlashes } from '@/core/date';
import { inReais, Money } from '@/core/text';
import { Button } from '@/design-system/components/press/Button';
import { Title } from '@/design-system/components/text/Title';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { actionOf, headOf, type Movement } from '@/journeys/movement/movement';
import { newIn } from '@/journeys/order/newIn';
import { sign } from '@/journeys/order/sign';
import { Details } from '@/journeys/pages/Details';
import { fact } from '@/journeys/pages/fact';
import { describeDeadline, monthly } from '../../../shared/figures';
import { tellFailure } from '../failures';
import { notesOfLimit } from '../findNote';
import { noteFlow } from '../flow';
import { kindOf, termsOf } from '../kinds';
import { NotePage } from '../NotePage';
import type { SimulatedNote } from '../operations';
import { toNotes } from '../toNotes';

/** The cost of the note, and the signature. */
export default function RuralProductNoteContract(props: FlowProps) {
  const { draft, finish } = useFlow(noteFlow, props);
  // The cast relies on StepTwo, which moves on only with a simulation in the draft. Without one,
  // reading note.valorLiberado below would throw.
  const note = draft.simulated as SimulatedNote;
  // The draft holds only the product's code, so its name comes from the list that the first step
  // copied into the draft. Product stays undefined if either is missing.
  const product = draft.listaMercadoria?.find((each) => each.codigoMercadoriaAutorizacao === draft.codigoMercadoriaAutorizacao);
  const { valorContratoOperacao = 0 } = draft;

  // The amount is kept as Money.cents gives it, and issue() compares listed notes with this same
  // value.
  const movement: Movement = {
    does: 'issue a note for',
    amount: Money.cents(valorContratoOperacao),
    payee: product?.nomeMercadoria.toLowerCase(),
  };

  // A listed note is taken for this order only if product name, type, due date and amount all
  // agree, because a customer may have several similar notes under one limit. Both amounts go
  // through Money.cents, which avoids comparing fractions of reais.
  async function issue() {
    const done = await sign({
      title: movement,
      length: 6,
      tell: tellFailure,
      leave: () => toNotes(props.navigation),
      send: (password) => kindOf(draft).contract(termsOf(draft), password),
      ...newIn(
        () => notesOfLimit(draft),
        ({ codigoContratoOperacao }) => codigoContratoOperacao,
        (listed) =>
          listed.nomeMercadoria === product?.nomeMercadoria &&
          listed.codigoTipoCedula === draft.codigoTipoCedula &&
          listed.dataVencimentoCedula === note.dataVencimentoCedula &&
          Money.cents(listed.valorContratoOperacao) === movement.amount,
      ),
    });
    // Without a result there is no contract number to show, so the flow isn't finished.
    if (!done) return;
    const { codigoContratoOperacao } = done.answer;
    // The result screen reads only its route parameters, so the amounts have to be handed over
    // together with the new contract number.
    finish('RuralProductNoteIssued', {}, { codigoContratoOperacao, valorContratoOperacao, valorLiberado: note.valorLiberado });
  }

  // The first instalment's date is given only for two or more instalments. With quantidadeParcela
  // 1 the condition passes false to fact, and the note's due date remains as the single date.
  return (
    <NotePage
      progress={80}
      title="Confira sua cédula"
      footer={<Button label={actionOf(movement)} onPress={() => void issue()} />}
    >
      <Title size="display">{headOf(movement).amount}</Title>
      <Details
        title="Você recebe e paga assim"
        details={[
          ...fact('Na sua conta', inReais(note.valorLiberado)),
          ...fact('Parcelas', describeDeadline(note)),
          ...fact('Juros', monthly(note.percentualJuroMensal)),
          ...fact('Primeira parcela', note.quantidadeParcela > 1 && withSlashes(note.dataVencimentoPrimeiraParcela)),
          ...fact('Vencimento da cédula', withSlashes(note.dataVencimentoCedula)),
          ...fact('Total a pagar', inReais(note.valorTotalPagamento)),
        ]}
      />
      <Details
        title="Em garantia"
        details={[...fact('Produto', product?.nomeMercadoria), ...fact('Imóvel', draft.listProperties?.label)]}
      />
    </NotePage>
  );
}
