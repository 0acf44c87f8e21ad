/*
 * Plays the bank's side of the requests about a single entry. Each answer first finds the line
 * that the request names in the customer's books. Changes are stored as an edit under the number
 * of that line, while deleting takes the entry out of the customer's notes. The reading answers
 * build their result from the line each time, so they show earlier edits.
 */
import { DateUtil } from '@/core/date';
import type { Operation } from '@/core/request';
import { ANY, answer, documentOf, refuse, writeMoney } from '@/sandbox';
import { checkedText, type Edit, edit, entryOf, findLine, findNamed, type Line, NAMES_ENTRY, notesOf } from '../books/sandbox';
import { KOVARA } from '../books/sources/sandbox';
import { yesNo } from '../shared/gateway';
import {
  fetchChangeIrId,
  fetchChangeNameEvent,
  fetchEventDetail,
  fetchEventReceipt,
  fetchHideEvent,
  MAX_NAME_LENGTH,
  onDeleteEvent,
} from './operations';

/** Only payments from an account at this bank have a receipt. */
const hasReceipt = ({ code, source, whole }: Line) => code === 'A' && source?.institution === KOVARA && !source.card && whole < 0;

/** Answers an operation that changes one field of an entry. */
const editing = (operation: Operation<any, object, object>, field: string, read: (said: string) => Edit) =>
  answer(
    operation,
    (visit) => {
      // The value is read from the same field that is declared below, so each use of `editing`
      // handles exactly one field.
      edit(visit.customer, findNamed(visit).number, read(visit.body[field]));
      return {};
    },
    { fields: { ...NAMES_ENTRY, [field]: ANY } },
  );

export const answers = [
  answer(fetchEventDetail, (visit) => {
    const line = findNamed(visit);
    // The lists and the details name the category's group and colour differently, so these two are
    // taken out here and returned under their other names.
    const { codigoGrupoCategoriaTransacao, codigoCorGrupoCategoria, ...entry } = entryOf(line);
    // The order matters for a part: its own `codigoTransacaoInclusao` comes with `entry` and is
    // then replaced by that of its parent.
    return {
      ...entry,
      numeroTransacaoOrigem: line.parent?.number ?? 0,
      codigoTransacaoInclusao: (line.parent ?? line).code,
      codigoGrupo: codigoGrupoCategoriaTransacao,
      codigoCorGrupo: codigoCorGrupoCategoria,
      indicadorExibicaoComprovante: yesNo(hasReceipt(line)),
    };
  }),
  answer(fetchEventReceipt, (visit) => {
    const line = findNamed(visit);
    // The details use the same condition to say whether there is a receipt, so the two answers
    // can't disagree.
    if (!hasReceipt(line)) throw refuse(404, 'Este lançamento não tem comprovante');
    // `whole` is negative for a line with a receipt, so the minus makes the printed amount
    // positive.
    const facts = [
      `Descrição: ${line.original}`,
      `Data: ${DateUtil.format(line.date)}`,
      `Valor: ${writeMoney(-line.whole)}`,
      `Pagador: ${visit.asker.name}`,
      `Documento: ${documentOf(line.id)}`,
    ];
    return { textoComprovante: ['Comprovante de lançamento', '', ...facts].join('\n') };
  }),
  editing(fetchHideEvent, 'indicadorOcultarTransacao', (said) => ({ isHidden: said === 'S' })),
  editing(fetchChangeIrId, 'indicadorTransacaoImpostoRenda', (taxGroup) => ({ taxGroup })),
  editing(fetchChangeNameEvent, 'textoDescricao', (name) => ({ name: checkedText(name, MAX_NAME_LENGTH) })),
  answer(onDeleteEvent, (visit) => {
    const { number, code } = findLine(visit, visit.body.numeroTransacaoInstituicaoParticipante);
    // Entries added by hand have the code M; any other is refused before the notes are touched.
    if (code !== 'M') throw refuse(422, 'Só é possível excluir lançamentos adicionados por você');
    const notes = notesOf(visit.customer);
    // The `id` of a note is the number of its line, so this removes just that entry.
    notes.manual = notes.manual.filter(({ id }) => id !== number);
    return {};
  }),
];
