import { DateUtil } from '@/core/date';
import { allBanks } from '@/journeys/bank-account/sandbox';
import { ANY, answer, type Bank, type Customer, findSavings, type MenuEntry, reais, refuse, type Scheduled } from '@/sandbox';
import { refundAccountKind } from './account';
import * as operations from './operations';

interface PendingRefund {
  amount: number;
  date: Date;
  form: operations.PaymentForm;
  planned?: Scheduled;
  isPaid?: boolean;
}

/** Marina and Bento are waiting for a refund. By default, it goes to their account. */
const refundOf = (bank: Bank, customer: Customer) =>
  customer.records('tax refund', (): { pending?: PendingRefund } => {
    const { marina, bento } = bank.customers;
    if (customer !== marina && customer !== bento) return {};
    const form = { textoCodigoFormaPagamentoRestituicao: 'Crédito em Conta', codigoTipoContaExterno: 1 };
    const pending: PendingRefund = { amount: 184_237, date: DateUtil.addDays(bank.clock.now(), 12), form };
    plan(bank, pending, customer.accounts[0]);
    return { pending };
  });

/** Without an account, the money goes to another bank. */
function plan(bank: Bank, pending: PendingRefund, to?: Customer['accounts'][number]) {
  const { amount, date } = pending;
  const onEnd = (ending: string) => {
    if (ending === 'done') pending.isPaid = true;
  };
  pending.planned?.cancel();
  pending.planned =
    to && bank.schedule({ to, amount, date, onEnd, description: 'Restituição do IR', counterpart: 'Receita Federal' });
}

function destinationOf(customer: Customer, data: operations.SchedulingData) {
  const kind = refundAccountKind(data);
  if (kind === 'outros-bancos') return undefined;
  if (kind !== 'conta-poupanca') return customer.accounts[0];
  const savings = findSavings(customer, data.numeroContaAgendamento?.slice(0, -7));
  if (!savings) throw refuse(422, 'Poupança não encontrada');
  return savings;
}

export const answers = [
  answer(operations.findRefund, ({ bank, customer }) => {
    const { pending } = refundOf(bank, customer);
    if (!pending || pending.isPaid || pending.date < bank.clock.now()) return {};
    return {
      restituicao: {
        ...pending.form,
        valorRestituicao: reais(pending.amount),
        anoExercicio: pending.date.getFullYear(),
        dataPrevistaPagamento: DateUtil.format(pending.date, 'DD/MM/YYYY'),
      },
    };
  }),
  answer(operations.listAllowedBanks, () => ({ bancos: [{ titulo: 'Bancos que recebem a restituição', opcoes: allBanks }] })),
  answer(
    operations.scheduleRefund,
    ({ body, bank, customer }) => {
      const { pending } = refundOf(bank, customer);
      if (!pending || pending.isPaid) throw refuse(422, 'Esta restituição já foi paga');
      plan(bank, pending, destinationOf(customer, body));
      const { textoCodigoFormaPagamentoRestituicao, codigoTipoContaExterno } = body;
      pending.form = { textoCodigoFormaPagamentoRestituicao, codigoTipoContaExterno };
      return { protocolo: crypto.randomUUID().slice(0, 8).toUpperCase() };
    },
    { fields: { textoCodigoFormaPagamentoRestituicao: ANY } },
  ),
];

export const menu: MenuEntry[] = [
  {
    group: 'Serviços',
    text: 'Restituição do IR',
    description: 'Escolha onde receber',
    screen: 'IRFRefundSchedule',
    kinds: ['PF'],
  },
];
