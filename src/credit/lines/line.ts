/** A line of credit as the bank offers it to this customer. Amounts are in reais, days "DD.MM.YYYY". */
export interface CreditLine {
  codigoLinhaCredito: number;
  nomeLinhaCredito: string;
  /** A `CreditType`, under either name: read it with `typeOf`. */
  codigoTipoDeCredito?: number;
  codigoTipoCredito?: number;
  numeroConvenio?: number;
  numeroBeneficio?: number;
  codigoEmpregador?: number;
  numeroOrgao?: number;
  numeroMatricula?: number;
  /** A month, in percent. */
  percentualMinimoJuro?: number;
  quantidadeMaximoParcela?: number;
  valorLimiteDisponivel?: number;
  valorMinimoOperacao?: number;
  valorDevolucaoImpostoRenda?: number;
  /** The customer may type the refund from the receipt of the tax return. */
  permiteInformarReciboIRPF?: boolean;
  dataMinimoPrimeiroParcela?: string;
  dataMaximoPrimeiroParcela?: string;
  /** A `GracePeriodType`. */
  codigoTipoCarencia?: number;
  /** 0 where the line has no fixed day. */
  diaVencimento?: number;
  indicadorCashbackLinhaCredito?: string;
  /** "S": the customer may choose months without an instalment. */
  indicadorPulaParcela?: string;
  /** "S": the customer may move the account's revolving limit into the line. */
  indicadorTransferenciaAutomaticoAutorizado?: string;
  valorLimiteRotativo?: number;
}

export const typeOf = (line: Partial<CreditLine>) => line.codigoTipoDeCredito ?? line.codigoTipoCredito;

export const paysCashback = (line?: CreditLine) => line?.indicadorCashbackLinhaCredito === 'S';

/** Which line, and on whose payroll, as requests name it. */
export const identifiersOf = (line: CreditLine) => ({
  codigoLinhaCredito: line.codigoLinhaCredito,
  numeroConvenio: line.numeroConvenio ?? 0,
  numeroBeneficio: line.numeroBeneficio ?? 0,
  codigoEmpregador: line.codigoEmpregador ?? 0,
  numeroOrgao: line.numeroOrgao ?? 0,
  numeroMatricula: line.numeroMatricula ?? 0,
});
