import { type Cents, inReais, Money } from '@/core/text';
import { KovUser } from '@/core/user';
import { newIn } from '@/journeys/order/newIn';
import { bankDay } from '@/journeys/source/bankDay';
import { consultarProposta, type OfHolder } from '../operations';
import type { CreditAccount, Occurrences, RedemptionBounds, TitleRequest } from '../records';

/** The first holder of an account. */
const HOLDER = '1';

export const NO_ACCOUNT = 'Selecione uma conta para o crédito';

/** Without bounds, any amount is possible, and the bank decides. */
export const hasRoom = ({ valorMinimoResgate = 0, valorMaximoResgate = valorMinimoResgate, ...found }: RedemptionBounds) =>
  valorMaximoResgate >= valorMinimoResgate && obstaclesIn(found) === 0;

export const rangeOf = ({ valorMinimoResgate, valorMaximoResgate }: RedemptionBounds) =>
  valorMaximoResgate
    ? `${valorMinimoResgate ? `De ${inReais(valorMinimoResgate)} a` : 'Até'} ${inReais(valorMaximoResgate)}`
    : undefined;

export function amountProblem(amount: Cents, bounds: RedemptionBounds): string | undefined {
  const { valorMinimoResgate, valorMaximoResgate } = bounds;
  // Nobody can redeem nothing, even if the minimum is zero.
  const minimum = valorMinimoResgate || 0.01;
  if (amount < Money.cents(minimum)) return `Valor mínimo a resgatar é ${minimum}`;
  if (valorMaximoResgate !== undefined && amount > Money.cents(valorMaximoResgate))
    return `Valor máximo a resgatar é ${valorMaximoResgate}`;
}

/**
 * Before the end of its term, a bond loses more than the customer gets. The insurer only says what all of it is worth, so for a part this
 * may be a cent more or less.
 */
export const costOf = (amount: Cents, { valorSaldo, valorResgate }: { valorSaldo: number; valorResgate: number }) =>
  valorResgate < valorSaldo ? Money.times(amount, valorSaldo / valorResgate) : amount;

/** How many things stand in the way of a request. */
export const obstaclesIn = ({ listaMatrizOcorrencia = [], quantidadeOcorrencia = listaMatrizOcorrencia.length }: Occurrences) =>
  quantidadeOcorrencia;

/** The customer's current account, if the insurer doesn't list any. */
export const ownAccount = (): CreditAccount[] => {
  const { branch, number } = KovUser.numbers;
  if (!KovUser.conta || KovUser.isContaPoupanca()) return [];
  return [{ tipoConta: '1', contaSelecionada: { agencia: String(branch), conta: String(number), titularidade: HOLDER } }];
};

export const titleKey = ({ proposal, cpf }: OfHolder) => ({
  numeroProposta: proposal,
  numeroCpfCadastroNacPessoasJuridicas: cpf,
});

/**
 * Where a request about a bond is found if the answer to it gets lost: among the bond's. They have no number, so a second one that is equal
 * in everything isn't found. A former one looks new if the insurer tells more about it by now, so only those of today count.
 */
export const amongTitleRequests = ({ proposal }: OfHolder, isSent: (request: TitleRequest) => boolean) =>
  newIn(
    () => consultarProposta({ proposal }),
    (request) => JSON.stringify(request),
    (request) => request.dataSolicitacao === bankDay() && isSent(request),
  );

/** Without an amount, everything is redeemed. */
export const redemptionRequest = (holder: OfHolder, { tipoConta, contaSelecionada }: CreditAccount, amount?: Cents) => ({
  ...titleKey(holder),
  codigoTransacaoEspecial: 0,
  valorResgateParcial: amount && Money.reais(amount),
  codigoTipoAtendimento: 1,
  dadoLog: { indicadorLog: 'N', codigoTerminalTransacaoLog: 'CLIENTE' },
  codigoFormaCredito: Number(tipoConta),
  codigoInstituicaoFinanceiraCredito: 1,
  codigoFormaPagamentoCapitalizacao: Number(tipoConta),
  numeroAgenciaCredito: Number(contaSelecionada.agencia),
  digitoVerificadorAgenciaCredito: '',
  numeroContaCredito: Number(contaSelecionada.conta),
  digitoVerificadorContaCredito: '',
  numeroVariacaoContaCredito: Number(contaSelecionada.variacao ?? 0),
  codigoTitularidadeContaCredito: Number(contaSelecionada.titularidade),
});
