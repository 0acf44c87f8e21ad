import { isYes } from '@/core/text';
import { talkToUs } from '@/journeys/pages/talkToUs';

/** A credit line with the bank's conditions for this customer. Amounts are in reais, dates are "DD.MM.YYYY". */
export interface CreditLine {
  codigoLinhaCredito: number;
  nomeLinhaCredito: string;
  /** A `CreditType`, under one of two names. Use `typeOf` to read it. */
  codigoTipoDeCredito?: number;
  codigoTipoCredito?: number;
  numeroConvenio?: number;
  numeroBeneficio?: number;
  codigoEmpregador?: number;
  numeroOrgao?: number;
  numeroMatricula?: number;
  /** In per cent per month. */
  percentualMinimoJuro?: number;
  quantidadeMaximoParcela?: number;
  valorLimiteDisponivel?: number;
  valorMinimoOperacao?: number;
  valorDevolucaoImpostoRenda?: number;
  /** The customer may enter the refund shown on the receipt of their tax return. */
  permiteInformarReciboIRPF?: boolean;
  dataMinimoPrimeiroParcela?: string;
  dataMaximoPrimeiroParcela?: string;
  /** One of `GracePeriodType`. */
  codigoTipoCarencia?: number;
  /** 0 if the line has no fixed due day. */
  diaVencimento?: number;
  indicadorCashbackLinhaCredito?: string;
  /** "N" if the customer can't choose months without an instalment. */
  indicadorPulaParcela?: string;
  /** "S" if the customer can move a part of the overdraft limit to this line. */
  indicadorTransferenciaAutomaticoAutorizado?: string;
  valorLimiteRotativo?: number;
}

export const typeOf = (line: Partial<CreditLine>) => line.codigoTipoDeCredito || line.codigoTipoCredito;

/** The bank may leave out a line's rate or send 0, but no line lends without interest. */
export const lowestRateOf = ({ percentualMinimoJuro }: CreditLine) => percentualMinimoJuro || undefined;

export const paysCashback = (line?: CreditLine) => isYes(line?.indicadorCashbackLinhaCredito);

/** Identifies the line and the payer in requests. */
export const identifiersOf = (line: CreditLine) => ({
  codigoLinhaCredito: line.codigoLinhaCredito,
  numeroConvenio: line.numeroConvenio ?? 0,
  numeroBeneficio: line.numeroBeneficio ?? 0,
  codigoEmpregador: line.codigoEmpregador ?? 0,
  numeroOrgao: line.numeroOrgao ?? 0,
  numeroMatricula: line.numeroMatricula ?? 0,
});

export type LineIdentifiers = ReturnType<typeof identifiersOf>;

export const isSameLine = (one: CreditLine, other?: CreditLine) =>
  other !== undefined && JSON.stringify(identifiersOf(one)) === JSON.stringify(identifiersOf(other));

/** Shown instead of a line, or a choice of lines, on which the customer can't borrow anything now. */
export const NO_LIMIT = {
  iconName: 'banking-spendings',
  title: 'Você não tem limite disponível agora',
  text: 'Fale com o seu gerente ou com a Central de Relacionamento Kov.',
  action: talkToUs,
};
