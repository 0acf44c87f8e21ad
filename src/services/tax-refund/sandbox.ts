import { DateUtil } from '@/core/date';
import { allBanks } from '@/journeys/bank-account/sandbox';
import { ANY, answer, type Customer, findSavings, type MenuEntry, openRefundOf, reais, refuse, sendRefundTo } from '@/sandbox';
import { refundAccountKind } from './account';
import * as operations from './operations';

/** How the refund is paid. By default, it goes to the customer's account. */
const formOf = ({ records }: Customer) =>
  records('form of the tax refund', (): { chosen: operations.PaymentForm } => ({
    chosen: { textoCodigoFormaPagamentoRestituicao: 'Crédito em Conta', codigoTipoContaExterno: 1 },
  }));

function destinationOf(customer: Customer, data: operations.SchedulingData) {
  const kind = refundAccountKind(data);
  if (kind === 'outros-bancos') return undefined;
  if (kind !== 'conta-poupanca') {
    const { accounts } = customer;
    return accounts.find(({ number }) => number.replace('-', '') === data.numeroContaAgendamento) ?? accounts[0];
  }
  const savings = findSavings(customer, data.numeroContaAgendamento?.slice(0, -7));
  if (!savings) throw refuse(422, 'Poupança não encontrada');
  return savings;
}

export const answers = [
  answer(operations.findRefund, ({ bank, customer }) => {
    const refund = openRefundOf(customer, bank.clock.now());
    if (!refund) return {};
    return {
      restituicao: {
        ...formOf(customer).chosen,
        valorRestituicao: reais(refund.amount),
        anoExercicio: refund.date.getFullYear(),
        dataPrevistaPagamento: DateUtil.format(refund.date, 'DD/MM/YYYY'),
      },
    };
  }),
  answer(operations.listAllowedBanks, () => ({ bancos: [{ titulo: 'Bancos que recebem a restituição', opcoes: allBanks }] })),
  answer(
    operations.scheduleRefund,
    ({ body, bank, customer }) => {
      const refund = openRefundOf(customer, bank.clock.now());
      if (!refund) throw refuse(422, 'Esta restituição já foi paga');
      sendRefundTo(bank, refund, destinationOf(customer, body));
      const { textoCodigoFormaPagamentoRestituicao, codigoTipoContaExterno } = body;
      formOf(customer).chosen = { textoCodigoFormaPagamentoRestituicao, codigoTipoContaExterno };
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
