import { DateUtil } from '@/core/date';
import { type Cents, flag, isCnpj, Money, OWN_BANK, onlyDigits } from '@/core/text';
import { DATES } from '../../shared/tables';
import { isChange, type PixCharge } from '../charge';
import {
  CASH_MODE,
  type CashBody,
  CHARGE_STATE,
  type ChangeBody,
  type ChargeBody,
  type ChargeTerms,
  type DynamicCashBody,
  OWN_SYSTEM,
} from '../operations';
import { expiryMoment, type PixRequestParams } from './draft';

// Converts the draft to the bank's format. `pj` means that the customer is a company.

const reais = (cents: Cents) => Money.reais(cents);
export const nameOf = ({ name }: PixCharge) => name.trim() || 'Pix';

export const createPixRequestv1 = (charge: PixCharge, pj: boolean): ChargeBody => ({
  pj,
  textoDescricaoCobranca: nameOf(charge),
  codigoDictCliente: charge.key,
  valorOriginal: reais(charge.value),
  sistemaResponsavelCobranca: OWN_SYSTEM,
  idConciliacaoRecebedor: charge.conciliationCode,
  aceitaVariosPagamentos: !charge.isSinglePayment,
  pjDevedor: isCnpj(charge.payer.payerIdentifier),
  cpfCnpjDevedor: Number(onlyDigits(charge.payer.payerIdentifier)),
});

/** Data that doesn't fit into the simple request. Undefined if there is none. */
export function termsOf(charge: PixCharge): ChargeTerms | undefined {
  const { due, expiry, canChangeRequestValue, discounts, dejectionValue, payer } = charge;
  if (!due) {
    if (!expiry && !canChangeRequestValue) return undefined;
    return {
      timestampExpiracao: expiry && DateUtil.format(expiryMoment(expiry), DATES.TIMESTAMP),
      // A change of something else leaves it as it is, even if the app doesn't know how that is.
      indicadorAlteraValor: canChangeRequestValue === undefined ? undefined : flag(canChangeRequestValue),
    };
  }
  return {
    dataVencimento: DateUtil.format(due.expirationDate, 'YYYY-MM-DD'),
    ...(due.terminationDate && {
      dataLimitePagamento: DateUtil.format(due.terminationDate, 'YYYY-MM-DD'),
      percentualJuro: due.taxValue,
      percentualMulta: due.fineValue,
    }),
    listaDesconto: discounts.map(({ date, value }) => ({
      dataLimite: DateUtil.format(date, 'YYYY-MM-DD'),
      valorDesconto: reais(value),
    })),
    valorAbatimento: reais(dejectionValue),
    devedor: {
      email: payer.payerEmail,
      cep: onlyDigits(payer.payerCep),
      logradouro: payer.payerAddress,
      complemento: payer.payerComplement,
      cidade: payer.payerCity,
      uf: payer.payerUF,
    },
  };
}

/** The bank identifies the charge by its conciliation code, so this must not change. */
export function changeBody(charge: PixCharge, original: PixCharge, pj: boolean): ChangeBody {
  const { aceitaVariosPagamentos: _, ...body } = createPixRequestv1(charge, pj);
  return { ...body, ...termsOf(charge), idConciliacaoRecebedor: original.conciliationCode, estado: CHARGE_STATE.ACTIVE };
}

function cashMode(charge: PixCharge) {
  if (isChange(charge)) return CASH_MODE.OPEN;
  if (charge.value === 0) return undefined;
  return charge.canChangeRequestValue ? CASH_MODE.OPEN : CASH_MODE.FIXED;
}

const A_DAY = 86_400;

/** Codes for change are always dynamic, those for withdrawals only if they contain an amount. */
export function cashBody(draft: PixRequestParams, pj: boolean): CashBody | DynamicCashBody {
  const body: CashBody = {
    pjLogado: pj,
    textoSolicitacao: nameOf(draft),
    codigoDictCliente: draft.key,
    siglaSistemaResponsavelSolicitacao: OWN_SYSTEM,
    codigoConciliacaoSolicitacao: draft.conciliationCode,
    aceitaVariosPagamentos: !draft.isSinglePayment,
    tipoOperacao: draft.type,
    valorSolicitacao: reais(draft.value),
    codigoModalidadeAlteracaoRetirada: cashMode(draft),
    codigoModalidadeAgente: draft.withdrawalAgentType,
    codigoIspbFacilitador: OWN_BANK.ispb,
  };
  if (!body.codigoModalidadeAlteracaoRetirada) return body;
  return { ...body, valorRetirada: reais(isChange(draft) ? (draft.changeValue ?? 0) : draft.value), prazoExpiracao: A_DAY };
}
