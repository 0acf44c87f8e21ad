/*
 * Plays the bank's side of dividing entries: it reads an entry with its parts, adds a part and
 * removes parts. Parts live in the customer's notes as separate records that point to their
 * original by number, while their subcategory and hidden state are stored as an edit under the
 * part's own id. Reading goes through the books, so it reflects what the other two handlers have
 * written to the notes.
 */
import { ANY, answer, type CustomerVisit, reais, refuse } from '@/sandbox';
import {
  checkedCents,
  checkedText,
  edit,
  entryOf,
  findLine,
  findNamed,
  natureOfLine,
  nextNumber,
  notesOf,
  subcategoryOf,
} from '../books/sandbox';
import { MAX_NAME_LENGTH } from '../detail/operations';
import { fetchTransactionDivision, insertDivision, type Original, onDeleteDivisions } from './operations';

const findOriginal = (visit: CustomerVisit<Original>) =>
  findLine(visit, visit.body.numeroTransacaoOriginal, visit.body.codigoTransacaoInclusaoOriginal);

const original = { numeroTransacaoOriginal: ANY, codigoTransacaoInclusaoOriginal: ANY };

export const answers = [
  answer(fetchTransactionDivision, (visit) => {
    const line = findNamed(visit);
    const { codigoGrupoCategoriaTransacao, nomeGrupo, codigoCategoria, nomeCategoria } = entryOf(line);
    // The amount is that of the whole entry without its sign, whereas adding a part is checked
    // against what remains.
    return {
      textoDescricaoTransacaoOriginal: line.description,
      valorTransacaoOriginal: reais(Math.abs(line.whole)),
      codigoNaturezaContabilTransacao: natureOfLine(line),
      codigoGrupo: codigoGrupoCategoriaTransacao,
      nomeGrupo,
      codigoCategoria,
      nomeCategoria,
      listaDivisao: line.divisions.map(entryOf).map((division) => ({
        numeroTransacaoDivisao: division.numeroTransacaoInstituicaoParticipante,
        textoDescricaoTransacaoDivisao: division.textoDescricaoTransacao,
        valorTransacaoDivisao: division.valorTransacao,
        codigoGrupoTransacaoDivisao: division.codigoGrupoCategoriaTransacao,
        codigoCorGrupoTransacaoDivisao: division.codigoCorGrupoCategoria,
      })),
    };
  }),
  answer(
    insertDivision,
    (visit) => {
      const { body, customer } = visit;
      const line = findOriginal(visit);
      const amount = checkedCents(body.valorTransacao);
      // Parts have a parent themselves, so this keeps divisions one level deep.
      if (line.parent) throw refuse(422, 'Uma divisão não pode ser dividida');
      // A part may use up the remainder exactly. With 7000 cents left, 7000 passes and 7001 is
      // refused.
      if (amount > Math.abs(line.amount)) throw refuse(422, 'O valor é maior do que o que resta do lançamento');
      const description = checkedText(body.textoDescricao, MAX_NAME_LENGTH);
      const subcategory = subcategoryOf(customer, body, natureOfLine(line)).codigoCategoria;
      // Taken after the checks above, so that a refused request adds nothing to the notes. The
      // same id links the division, its edit and the answer.
      const id = nextNumber(customer);
      notesOf(customer).divisions.push({
        id,
        parent: line.number,
        date: line.date,
        amount: Math.sign(line.whole) * amount,
        description,
      });
      // The part takes over the original's hidden state as it is at this moment.
      edit(customer, id, { subcategory, isHidden: line.isHidden });
      return { numeroTransacaoDivisao: id };
    },
    { fields: { ...original, codigoCategoria: ANY, codigoGrupoCategoria: ANY } },
  ),
  answer(
    onDeleteDivisions,
    (visit) => {
      const { number } = findOriginal(visit);
      const gone = visit.body.listaNumeroTransacaoDivisao.map(({ numeroTransacaoDivisao }) => numeroTransacaoDivisao);
      if (gone.length !== visit.body.quantidadeOcorrenciaListaNumeroTransacaoDivisao) throw refuse(400, 'Quantidade inválida');
      const notes = notesOf(visit.customer);
      // Both conditions must hold for a part to go: it belongs to this original and its id is
      // listed. With original 7 and id 12 listed, a part 12 whose parent is 8 stays, and ids that
      // match nothing are ignored without an error.
      notes.divisions = notes.divisions.filter(({ id, parent }) => parent !== number || !gone.includes(id));
      return {};
    },
    { fields: original },
  ),
];
