import { withSlashes } from '@/core/date';
import { optional } from '@/core/query';
import { inReais, Money } from '@/core/text';
import { Button } from '@/design-system/components/press/Button';
import { Title } from '@/design-system/components/text/Title';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { actionOf, type Movement } from '@/journeys/movement/movement';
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
import { newNote } from './newNote';

/** The cost of the note, and the signature. */
export default function RuralProductNoteContract(props: FlowProps) {
  const { draft, finish } = useFlow(noteFlow, props);
  const note = draft.simulated as SimulatedNote;
  const product = draft.listaMercadoria?.find((each) => each.codigoMercadoriaAutorizacao === draft.codigoMercadoriaAutorizacao);

  const movement: Movement = { does: 'issue a note for', amount: Money.cents(note.valorLiberado) };

  async function issue() {
    const done = await sign({
      title: movement,
      length: 6,
      tell: tellFailure,
      // Only used to find the note if the answer gets lost, so the customer can issue one without it.
      prepare: async () => ({ before: await optional(notesOfLimit(draft)) }),
      send: (password) => kindOf(draft).contract(termsOf(draft), password),
      lookUp: async ({ before }) => before && newNote(before, await notesOfLimit(draft), draft),
    });
    if (done) finish('RuralProductNoteIssued', {}, { ...done.answer, valorLiberado: note.valorLiberado });
  }

  return (
    <NotePage
      progress={80}
      title="Confira sua cédula"
      footer={<Button label={actionOf(movement)} onPress={() => void issue()} />}
    >
      <Title size="display">{inReais(note.valorLiberado)}</Title>
      <Details
        title="Você recebe na conta e paga assim"
        details={[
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
