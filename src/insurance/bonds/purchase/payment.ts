import { KovUser } from '@/core/user';
import { BALANCE_TYPES, type PaymentSource } from '@/journeys/source/source';
import { PAYMENT_CODES, type PayingAccount, type Purchase } from '../records';
import type { BondDraft } from './flow';

export function paymentCodeOf({ card, kind }: PaymentSource): number {
  if (card) return PAYMENT_CODES.card;
  return kind === BALANCE_TYPES.POUPANCA ? PAYMENT_CODES.savings : PAYMENT_CODES.account;
}

/** A card has its own due day, and a single payment is made on hiring. */
export const needsDay = ({ plan, source }: BondDraft) => Boolean(source && !source.card && !plan.indicadorPagamentoUnico);

function payingAccount(source: PaymentSource): PayingAccount {
  // Both without their check digits.
  const branch = KovUser.agencia.replace(/-.$/, '');
  const conta = String(KovUser.account?.accountPF?.number ?? '');
  const code = paymentCodeOf(source);
  return {
    value: '0',
    label: `${branch} / ${conta}`,
    nome: code === PAYMENT_CODES.account ? 'Conta Corrente' : 'Poupança',
    codigoFormaPagamento: code,
    agencia: Number(branch),
    conta,
    variacao: source.variation,
    objetoCompleto: { cdAgeCli: branch, nrCtrCli: conta, nrVrcCtr: 0, cdTitCli: 0 },
  };
}

export function writePurchase(draft: BondDraft, source: PaymentSource): Purchase {
  const { plan, sale, day } = draft;
  return {
    codigoPlano: plan.codigoPlano,
    valorParcela: plan.valorParcela,
    numeroCpfCadastroNacPessoasJuridicas: sale.cpf,
    codigoFormaPagamento: paymentCodeOf(source),
    ...(source.card ? { identificadorCartao: source.card.id } : { conta: payingAccount(source) }),
    dataDebito: day && needsDay(draft) ? { dia: day, dataFormatada: String(day).padStart(2, '0') } : undefined,
  };
}
