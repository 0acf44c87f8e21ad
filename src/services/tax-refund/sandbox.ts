/*
 * Plays the bank's side of the refund service in the sandbox. When a refund is scheduled,
 * destinationOf turns the sent data into an account, sendRefundTo plans the payment and the chosen
 * form is stored in the customer's records. A later findRefund reads that record through formOf,
 * so the customer sees the earlier choice again.
 */
import { DateUtil } from '@/core/date';
import { OWN_BANK } from '@/core/text';
import { ACCOUNT_KINDS } from '@/journeys/bank-account/kinds';
import { allBanks } from '@/journeys/bank-account/sandbox';
import { personOfKey } from '@/pix/shared/sandbox';
import {
  type Account,
  ANY,
  answer,
  askingUser,
  type Bank,
  type Customer,
  type MenuEntry,
  openRefundOf,
  reais,
  receiverOf,
  refuse,
  sendRefundTo,
  type TaxRefund,
} from '@/sandbox';
import { refundAccountKind } from './account';
import * as operations from './operations';

const IN_ACCOUNT = { textoCodigoFormaPagamentoRestituicao: 'Crédito em Conta', codigoTipoContaExterno: 1 };

/** What the customer has chosen, and the account to which the refund went then. */
const choiceOf = ({ records }: Customer) =>
  records('form of the tax refund', (): { form?: operations.PaymentForm; to?: Account } => ({}));

/** By default, the refund goes to the customer's account. That is also where the bank sends it after advancing it. */
function formOf(customer: Customer, { planned }: TaxRefund): operations.SchedulingData {
  const { form, to } = choiceOf(customer);
  // The stored form counts only while the refund is still planned for the account noted with it.
  // If the plan has changed since, the default applies. Two missing accounts also match, so a
  // choice without a known account is kept.
  const known = form && planned?.to === to ? form : IN_ACCOUNT;
  // Only "conta-corrente" and "conta-poupanca" get account numbers added. Pix and other banks are
  // returned with the form alone.
  if (!planned?.to || !/^conta/.test(refundAccountKind(known))) return known;
  // Removes the hyphen to match the server's format: "45678-9" becomes "456789".
  const [numeroAgenciaAgendamento, numeroContaAgendamento] = [planned.to.branch, planned.to.number].map((text) =>
    text.replace('-', ''),
  );
  return { ...known, numeroAgenciaAgendamento, numeroContaAgendamento };
}

/** Until the refund is paid, the customer can move the key to another account. */
function accountOfKey(bank: Bank, cpf?: string) {
  const owner = personOfKey(bank, cpf);
  if (!owner) throw refuse(422, 'Seu CPF não é uma chave Pix', { providencia: 'Cadastre a chave ou escolha uma conta.' });
  const { account } = owner;
  // `to` is the account that the key has now, while `toOn` looks the key up again when called. If
  // the key has gone by then, the account found at scheduling is used.
  return { to: account, toOn: account && (() => personOfKey(bank, cpf)?.account ?? account) };
}

function destinationOf(bank: Bank, customer: Customer, data: operations.SchedulingData): { to?: Account; toOn?: () => Account } {
  const kind = refundAccountKind(data);
  if (kind === 'pix') return accountOfKey(bank, askingUser(customer)?.cpf);
  // Data for an account at this bank carries no bank code, so the default fills it in.
  const { codigoBancoAgendamento = OWN_BANK.code, numeroAgenciaAgendamento: branch, numeroContaAgendamento = '' } = data;
  const isSavings = data.codigoTipoContaExterno === Number(ACCOUNT_KINDS.poupanca);
  // Savings here have their variation in front of the number.
  const variation = kind === 'conta-poupanca' ? numeroContaAgendamento.slice(0, -7) : undefined;
  // The last seven characters are the account number: "511234567" gives variation "51" and number
  // "1234567". With seven characters or fewer the variation is empty, and the number stays whole.
  const number = variation ? numeroContaAgendamento.slice(-7) : numeroContaAgendamento;
  return { to: receiverOf(customer, { bank: codigoBancoAgendamento, branch, number, isSavings, variation }) };
}

export const answers = [
  answer(operations.findRefund, ({ bank, customer }) => {
    const refund = openRefundOf(customer, bank.clock.now());
    // An empty answer leaves out `restituicao`, which tells the app that there is no refund.
    if (!refund) return {};
    return {
      restituicao: {
        ...formOf(customer, refund),
        valorRestituicao: reais(refund.amount),
        anoExercicio: refund.date.getFullYear(),
        dataPrevistaPagamento: DateUtil.format(refund.date),
      },
    };
  }),
  answer(operations.listAllowedBanks, () => ({ bancos: [{ titulo: 'Bancos que recebem a restituição', opcoes: allBanks }] })),
  answer(
    operations.scheduleRefund,
    ({ body, bank, customer }) => {
      const refund = openRefundOf(customer, bank.clock.now());
      if (!refund) throw refuse(422, 'Esta restituição já foi paga');
      // This throws if a Pix order finds no key, before anything is planned or stored, so the
      // earlier choice survives a refusal.
      const { to, toOn } = destinationOf(bank, customer, body);
      sendRefundTo(bank, refund, to, toOn);
      const { textoCodigoFormaPagamentoRestituicao, codigoTipoContaExterno } = body;
      const form = { textoCodigoFormaPagamentoRestituicao, codigoTipoContaExterno };
      // Must run after sendRefundTo, because formOf later compares this account with the one in
      // the plan.
      Object.assign(choiceOf(customer), { form, to: refund.planned?.to });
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
