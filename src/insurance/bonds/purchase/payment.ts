import { KovUser } from '@/core/user';
import { BALANCE_TYPES, type PaymentSource, sourceName } from '@/journeys/source/source';
import type { OtherCard } from '../../quote/payment/OtherCardFields';
import { PAYMENT_CODES, type PayingAccount, type Purchase } from '../records';
import type { BondDraft } from './flow';

const { CARTAO_CREDITO, POUPANCA, SALDO_DISPONIVEL } = BALANCE_TYPES;

/** For this method, the customer types the card's data. */
export const OTHER_CARD: PaymentSource = { kind: CARTAO_CREDITO, name: 'Cartão de crédito de outro banco' };
export const isOtherCard = (source?: PaymentSource) => source?.kind === CARTAO_CREDITO && !source.card;

interface WireCard {
  identificador: string;
  nome: string;
  final: string;
  codigoFormaPagamento: number;
}

/** A card from the bank's list, used either for credit or to debit the account. */
export function cardSource({ identificador, nome, final, codigoFormaPagamento }: WireCard): PaymentSource {
  const card = { id: identificador, ending: final };
  return codigoFormaPagamento === PAYMENT_CODES.debitCard
    ? { kind: SALDO_DISPONIVEL, name: 'Cartão de débito', terms: 'Sai da conta na hora', card }
    : { kind: CARTAO_CREDITO, name: nome, terms: 'Entra na fatura', card };
}

export function paymentCodeOf({ card, kind }: PaymentSource): number {
  if (kind === CARTAO_CREDITO) return PAYMENT_CODES.card;
  if (card) return PAYMENT_CODES.debitCard;
  return kind === POUPANCA ? PAYMENT_CODES.savings : PAYMENT_CODES.account;
}

const KNOWN_CODES = Object.values(PAYMENT_CODES);

/** If the insurer only lists codes that we don't know, it decides itself what fits. */
export const acceptedCodes = (codes = KNOWN_CODES) =>
  codes.length === 0 || codes.some((code) => KNOWN_CODES.includes(code)) ? codes : KNOWN_CODES;

/**
 * Only needed for monthly payments from an account. Cards are charged on the day of the purchase, and single payments are made at
 * once.
 */
export const needsDay = ({ isSingle, source }: BondDraft) => Boolean(source && !source.card && !isOtherCard(source) && !isSingle);

export const writeSource = ({ source, otherCard }: BondDraft) =>
  source && sourceName(otherCard ? { ...source, card: { id: '', ending: otherCard.number.slice(-4) } } : source);

function payingAccount(source: PaymentSource): PayingAccount {
  // Branch and account are sent without their check digits.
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
    // 0 is the current account.
    objetoCompleto: { cdAgeCli: branch, nrCtrCli: conta, nrVrcCtr: Number(source.variation ?? 0), cdTitCli: 0 },
  };
}

const writeOtherCard = ({ number, holder, month, year, brand, issuer }: OtherCard) => ({
  numeroCartao: number,
  nomeTitular: holder,
  mesValidade: month,
  anoValidade: year,
  codigoBandeira: Number(brand),
  codigoEmissor: Number(issuer),
});

function writePayer(source: PaymentSource, otherCard?: OtherCard): Partial<Purchase> {
  if (otherCard) return { cartaoOutroBanco: writeOtherCard(otherCard) };
  return source.card ? { identificadorCartao: source.card.id } : { conta: payingAccount(source) };
}

export function writePurchase(draft: BondDraft, source: PaymentSource): Purchase {
  const { plan, sale, day, otherCard } = draft;
  return {
    codigoPlano: plan.codigoPlano,
    codigoItemComercializacao: plan.codigoItemComercializacao,
    codigoIdentificacaoTitulo: plan.codigoIdentificacaoTitulo,
    valorParcela: plan.valorParcela,
    numeroCpfCadastroNacPessoasJuridicas: sale.cpf,
    codigoFormaPagamento: paymentCodeOf(source),
    ...writePayer(source, otherCard),
    dataDebito: day && needsDay(draft) ? { dia: day, dataFormatada: String(day).padStart(2, '0') } : undefined,
  };
}
