import { isValidCnpj, isValidCpf } from '@/core/text';
import { type Account, ANY, answer, refuse } from '@/sandbox';
import { wireFutureEntry } from '../record/sandbox';
import { mayCancel } from './kinds';
import { type DetailQuery, requestCancelScheduling, requestDetailing } from './operations';

function find(account: Account, { numeroDocumento }: DetailQuery) {
  const plan = account.scheduled.find(({ id }) => id === Number(numeroDocumento));
  if (!plan) throw refuse(404, 'Este agendamento já foi pago ou cancelado');
  return { plan, listed: wireFutureEntry(account, plan) };
}

function keyOf(chave?: string) {
  if (!chave) return { tipoChave: 1 };
  if (chave.includes('@')) return { tipoChave: 5, chave: chave.replace('@', ' ') };
  return { chave, tipoChave: chave.startsWith('+') ? 4 : isValidCpf(chave) ? 2 : isValidCnpj(chave) ? 3 : 7 };
}

const needs = { fields: { codigoHistorico: ANY, numeroDocumento: ANY, dataLancamento: ANY } };

export const answers = [
  answer(
    requestDetailing,
    ({ body, account }) => {
      const { plan, listed } = find(account, body);
      const isOwn = plan.from === account;
      return {
        codigoHistorico: listed.codigoHistorico ?? 0,
        numeroDocumento: body.numeroDocumento ?? '',
        dataAgendamento: listed.data,
        valor: listed.valor,
        frequencia: plan.repeats && { monthly: 1, weekly: 2 }[plan.repeats],
        ...(isOwn
          ? {
              nomeFavorecido: listed.textoSubHistorico,
              agenciaFavorecido: plan.to?.branch,
              contaFavorecido: plan.to?.number,
              ...keyOf(plan.key),
            }
          : { nomePagador: listed.textoSubHistorico }),
      };
    },
    needs,
  ),
  answer(
    requestCancelScheduling,
    ({ body, account }) => {
      const { plan, listed } = find(account, body);
      if (!mayCancel(listed)) throw refuse(422, 'Este agendamento não pode ser cancelado');
      plan.cancel();
      return { mensagem: 'Agendamento cancelado' };
    },
    needs,
  ),
];
