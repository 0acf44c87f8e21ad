import { DateUtil } from '@/core/date';
import { type Account, ANY, answer, type Bank, type Customer, cents, pointsFor, reais, refuse } from '@/sandbox';
import { confirmRefund, listPoint, SaldoPontara } from './operations';

const REFUNDABLE = ['Compra no débito', 'Energia elétrica', 'Internet'];
const DAYS = 30;

/** By the number of the entry. */
const refundedTo = (customer: Customer) => customer.records('refunded with points', () => new Set<string>());

/** What somebody has bought or paid lately, as far as points haven't paid it yet. */
export const refundableOf = ({ owner, entries }: Account, bank: Bank) =>
  entries
    .filter(({ id, date, amount, description }) => {
      const isLate = date < DateUtil.addDays(bank.clock.now(), -DAYS);
      return !isLate && amount < 0 && REFUNDABLE.includes(description) && !refundedTo(owner).has(String(id));
    })
    .reverse()
    .map(({ id, date, amount, description, counterpart = description }) => ({
      codigoTransacao: String(id),
      descricao: counterpart,
      data: DateUtil.format(date, 'YYYY-MM-DD'),
      valor: reais(-amount),
      quantidadePontos: pointsFor(-amount),
    }));

export function spendPoints(customer: Customer, points: number): void {
  if (!Number.isSafeInteger(points) || points <= 0) throw refuse(422, 'Quantidade de pontos inválida');
  if (customer.points < points) throw refuse(422, 'Pontos insuficientes');
  customer.points -= points;
}

/** Gives the amounts back to the account, and takes the points for them. */
export function refundWithPoints(account: Account, bank: Bank, chosen: string[]) {
  const refunded = refundableOf(account, bank).filter(({ codigoTransacao }) => chosen.includes(codigoTransacao));
  if (refunded.length === 0 || refunded.length < chosen.length) throw refuse(422, 'Este lançamento não pode mais ser trocado');
  spendPoints(
    account.owner,
    refunded.reduce((sum, { quantidadePontos }) => sum + quantidadePontos, 0),
  );
  for (const { codigoTransacao, descricao, valor } of refunded) {
    refundedTo(account.owner).add(codigoTransacao);
    bank.move({ to: account, amount: cents(valor), description: 'Cashback com pontos', counterpart: descricao });
  }
  return { quantidadePonto: account.owner.points, valor: refunded.reduce((sum, { valor }) => sum + valor, 0) };
}

export const answers = [
  answer(SaldoPontara, ({ customer }) => ({ quantidadePonto: customer.points }), {
    fields: { codigoTipoSaldo: 1, codigoCliente: ANY },
  }),
  answer(listPoint, ({ account, bank }) => ({ listaTransacao: refundableOf(account, bank) })),
  answer(confirmRefund, ({ account, bank, body }) => refundWithPoints(account, bank, body.listaTransacao)),
];
