import { KovError } from '@/core/errors';
import { type ActiveKey, formatMaskKey } from '@/pix';
import { ACCOUNT_TYPES, isCard, PAYMENT_TYPE, type PaymentType } from '../../shared/codes';
import { keyKind } from './names';
import { type CovenantKind, getCovenantPaymentKinds } from './operations';

export interface PixKey {
  /** "Celular", "E-mail" … */
  pixKeyType: string;
  /** Formatted for display. */
  pixKeyName: string;
  pixKeyCode: string;
}

/** A payment method that the customer can select. */
export interface KindEntry {
  paymentKindCode: PaymentType;
  title: string;
  subtitle?: string;
  checked: boolean;
  /** Only for Pix, if the contract has an active key. */
  pixKey?: PixKey;
}

export const isPix = ({ paymentKindCode }: KindEntry) => paymentKindCode === PAYMENT_TYPE.PIX;

/** Documents that arrive as numbers have lost their leading zeros. */
const keyCode = (key: string | number, kind: string) =>
  typeof key === 'number' ? String(key).padStart(kind === 'CNPJ' ? 14 : 11, '0') : key;

function entryOf(kind: CovenantKind): KindEntry {
  const { textoDescricaoTipoChavePagamentoInstantaneo: pixKeyType = '', codigoChavePagamentoInstantaneo: code = '' } = kind;
  const pixKeyCode = keyCode(code, pixKeyType);
  const pixKeyName = formatMaskKey({
    codigoIdentificadorUnicoContaBancoCentralBrasil: pixKeyCode,
    nomeEnderecoVirtualPagamento: kind.nomeEnderecoVirtualPagamento,
  });
  return {
    paymentKindCode: kind.codigoTipoPagamento,
    title: kind.nomeTipoPagamento,
    subtitle: kind.textoDescricaoTipoPagamento,
    checked: false,
    // Without the key itself, a charge couldn't name it, so the customer chooses one.
    pixKey: kind.indicadorChavePagamentoInstantaneoAtiva && code ? { pixKeyType, pixKeyName, pixKeyCode } : undefined,
  };
}

/** All cards are combined to a single entry at the end. */
export function kindEntries(kinds: CovenantKind[]): KindEntry[] {
  const card = kinds.find(({ codigoTipoPagamento }) => isCard(codigoTipoPagamento));
  return [...kinds.filter(({ codigoTipoPagamento }) => !isCard(codigoTipoPagamento)), ...(card ? [card] : [])].map(entryOf);
}

export const loadKinds = async (numeroConvenio: number) => {
  const kinds = await getCovenantPaymentKinds({ numeroConvenio });
  if (kinds.length === 0) throw new KovError('Este convênio não tem nenhuma forma de recebimento.', { nothingDone: true });
  return kindEntries(kinds);
};

export const withPixKey = (kinds: KindEntry[], pixKey: PixKey) => kinds.map((kind) => (isPix(kind) ? { ...kind, pixKey } : kind));

/** Charges are paid into the current account, so only its keys can be used. */
export const usableKeys = (keys: ActiveKey[]): PixKey[] =>
  keys
    .filter(({ codigoTipoContaTransacaoNegocio }) => codigoTipoContaTransacaoNegocio === ACCOUNT_TYPES.CHECKING_ACCOUNT)
    .map((record) => {
      const key = record.codigoIdentificadorUnicoContaBancoCentralBrasil;
      return { pixKeyType: keyKind(key), pixKeyName: formatMaskKey(record), pixKeyCode: key };
    });
