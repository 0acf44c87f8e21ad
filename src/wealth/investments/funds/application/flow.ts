/*
 * Holds the draft, the steps and the requests of a fund application. checkApplication sends the
 * order to one of two checks, and its answer is kept in the draft as `checked`, with either
 * `request` or `external` filled in. An external order goes on to payElsewhere, which looks at the
 * closing time, obtains a payment number and only then opens the checkout.
 */
import { DateUtil } from '@/core/date';
import { KovError } from '@/core/errors';
import type { Navigation } from '@/core/navigation';
import type { Cents } from '@/core/text';
import { Money } from '@/core/text';
import { KovUser } from '@/core/user';
import { defineFlow } from '@/journeys/flow/flow';
import type { Movement } from '@/journeys/movement/movement';
import { CURRENT_ACCOUNT } from '@/journeys/source/source';
import { run } from '@/journeys/task/run';
import { afterInvesting, type Framing } from '../../order/suitability';
import { WIRE_DAY } from '../../shared/format';
import {
  type FundDetail,
  type FundRequest,
  type OpenFinanceApplication,
  sendSolicitationNumberPaymentOpenBankingV1,
  validateInvestment,
  validateOpenBankingV1,
} from '../operations';
import { obstacleOf } from './closingTime';

export interface FundApplication {
  codigoFundo: number | string;
  /** Opened by a link. */
  origemLink?: boolean;
  /** The order as checked by the bank: `request` if it is paid from the account, `external` if from another institution. */
  checked?: { fund: FundDetail; amount: Cents; request?: FundRequest; external?: OpenFinanceApplication };
  /**
   * FundApplied takes the final amount from here, and passes on no movement while this is missing.
   */
  done?: FundRequest;
}

export const applicationOf = ({ fund, amount }: { fund: Pick<FundDetail, 'nomeReduzidoFundo'>; amount: Cents }): Movement => ({
  does: 'invest',
  amount,
  payee: fund.nomeReduzidoFundo,
  source: CURRENT_ACCOUNT,
});

export const applicationFlow = defineFlow<FundApplication>({
  steps: [{ name: 'FundApplicationScreen' }, { name: 'FundApplicationConfirmation' }],
});

export async function checkApplication(
  fund: FundDetail,
  amount: Cents,
  isExternal: boolean,
): Promise<FundApplication['checked']> {
  // The app counts in cents and the requests take reais, so 150000 cents are sent as 1500.
  const valor = Money.reais(amount);
  if (!isExternal) return { fund, amount, request: await validateInvestment({ codigoFundo: fund.codigoFundo, valor }) };
  // The day comes from the server's clock, because the device may be set to another date.
  const external = await validateOpenBankingV1({
    data: DateUtil.format(KovUser.serverNow(), WIRE_DAY),
    fundoOptado: fund.codigoFundo,
    valor,
    codigoProdutoAtivo: fund.codigoProdutoInvestimentoFinanceiro,
    codigoModalidadeAtivo: fund.codigoModalidadeInvestimentoFinanceiro,
    textoSubModalidadeAtivo: fund.textoSubModalidadeInvestimento,
  });
  return { fund, amount, external };
}

/** Opens the checkout, where the customer pays from another institution. It continues with "InvestOriginFeedBack". */
export async function payElsewhere(fund: FundDetail, external: OpenFinanceApplication, framing: Framing, navigation: Navigation) {
  // The number of the checked application is sent as `solicitacaoPagamento`. The number that comes
  // back is a separate one for the payment, and it's the one the checkout gets.
  const { numeroSolicitacaoAplicacao: solicitacaoPagamento, tipoNotificacao, numeroSequencialNotificacao } = external;
  const solicitationNumber = await run(async () => {
    // The customer may have left the confirmation open until after the closing time.
    const obstacle = obstacleOf(fund);
    // Throwing here ends the attempt before a payment number is requested.
    if (obstacle) throw new KovError(obstacle);
    const body = { fundoOptado: fund.codigoFundo, solicitacaoPagamento, tipoNotificacao, numeroSequencialNotificacao };
    const number = (await sendSolicitationNumberPaymentOpenBankingV1(body)).numeroSolicitacaoPagamento;
    // An empty or zero number is treated as a failure, since the checkout and the screen after it
    // both depend on it.
    if (!number) throw new KovError('Não foi possível preparar o pagamento. Tente de novo.');
    return number;
  });
  // Nothing can be paid without a number, so the checkout stays closed.
  if (!solicitationNumber) return;
  // Imported on demand, so this module doesn't pull in the payments code when it is loaded itself.
  const { openCheckout } = await import('@/payments');
  await openCheckout(
    {
      redirectTo: 'InvestOriginFeedBack',
      solicitationNumber,
      operationCode: 'CCK-OPB-INVESTIMENTO',
      paymentType: 'OPB',
      onPaymentSuccess: () => afterInvesting(framing),
    },
    navigation,
  );
}
