/*
 * Answers the request for a new entry in the sandbox by storing it among the customer's manual
 * entries, where other sandbox answers can find it.
 */
import { DateUtil } from '@/core/date';
import { ANY, answer } from '@/sandbox';
import { checkedCents, checkedText, edit, nextNumber, notesOf, subcategoryOf } from '../books/sandbox';
import { MAX_NAME_LENGTH } from '../detail/operations';
import { insertEvent } from './operations';

export const answers = [
  answer(
    insertEvent,
    ({ body, customer, bank }) => {
      const nature = body.codigoNaturezaContabilTransacao;
      // Amounts are stored with a sign: an expense of 1250 cents becomes -1250.
      const amount = checkedCents(body.valorTransacao) * (nature === 'C' ? 1 : -1);
      const description = checkedText(body.textoDescricao, MAX_NAME_LENGTH);
      const subcategory = subcategoryOf(customer, body, nature).codigoCategoria;
      const now = bank.clock.now();
      const date = DateUtil.newDate(body.dataTransacao);
      // The request names only a day, so the time comes from the sandbox clock.
      date.setHours(now.getHours(), now.getMinutes(), now.getSeconds(), now.getMilliseconds());
      // Drawn after the checks, so if one of them throws, nothing is stored. The same number links
      // the entry, its category and the key returned.
      const id = nextNumber(customer);
      notesOf(customer).manual.push({ id, date, amount, description });
      edit(customer, id, { subcategory });
      return { numeroTransacaoInstituicaoParticipante: id, codigoTransacaoInclusao: 'M' };
    },
    { fields: { dataTransacao: ANY, codigoNaturezaContabilTransacao: ANY, codigoCategoria: ANY, codigoGrupoCategoria: ANY } },
  ),
];
