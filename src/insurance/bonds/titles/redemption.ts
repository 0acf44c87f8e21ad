import { type Cents, Money } from '@/core/text';
import type { OfHolder } from '../operations';
import type { CreditAccount, RedemptionBounds } from '../records';

export const NO_ACCOUNT = 'Selecione uma conta para o crédito';

export function amountProblem(amount: Cents, { valorMinimoResgate, valorMaximoResgate }: RedemptionBounds): string | undefined {
  if (amount < Money.cents(valorMinimoResgate)) return `Valor mínimo a resgatar é ${valorMinimoResgate}`;
  if (amount > Money.cents(valorMaximoResgate)) return `Valor máximo a resgatar é ${valorMaximoResgate}`;
}

export const titleKey = ({ proposal, cpf }: OfHolder) => ({
  numeroProposta: proposal,
  numeroCpfCadastroNacPessoasJuridicas: cpf,
});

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
  numeroVariacaoContaCredito: Number(contaSelecionada.variacao),
  codigoTitularidadeContaCredito: Number(contaSelecionada.titularidade),
});
