/*
 * Lets the customer confirm the purchase of one product chosen from the simulation. The draft
 * provides the answers and the product, and for funds the redemption time is requested as well. On
 * confirmation the order is sent, the suitability result is dealt with and the flow ends on the
 * result screen, in that order. If the order isn't completed, the customer stays here.
 */
import { useAnswer } from '@/core/query';
import { inReais, Money, writeMonths } from '@/core/text';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { order } from '@/journeys/order/order';
import { ShortageNote } from '@/journeys/order/ShortageNote';
import { totalChange } from '@/journeys/order/totalChange';
import { CardRows } from '@/journeys/pages/CardRows';
import { fact } from '@/journeys/pages/Details';
import { useErrorAlert } from '@/journeys/task/useErrorAlert';
import { InvestConfirmation } from '../order/InvestConfirmation';
import { consultComplementaryDataForApplicationInInvestmentFund } from '../order/operations';
import { afterInvesting, assetOf, type Framing } from '../order/suitability';
import { totalHeld } from '../portfolio/holdings';
import { PRODUCT, shortRisk, writeSettlement } from '../shared/products';
import { investmentOf, simulatorFlow } from './flow';
import { applyInvestment, type SimulatedProduct } from './operations';

export default function ContractingApplicationSimulatorFunc(props: FlowProps) {
  const { draft, finish } = useFlow(simulatorFlow, props);
  const { asked, product } = draft;
  // Called before the early return, since React needs the same hooks in every render. That is why
  // it accepts a missing product.
  const accountCredit = useAccountCredit(product);
  if (!asked || !product) return null;
  const movement = investmentOf(product);

  // Receives the suitability result from `InvestConfirmation`, which calls this once the customer
  // confirms.
  const apply = async (framing: Framing) => {
    // The bank identifies the purchase by the simulation it made and the chosen asset. No amount
    // is sent, so a different amount needs a new simulation first.
    const { numeroSimulacaoAtivo, codigoCestaProduto, numeroVersaoCestaProduto } = asked.suggestions;
    const { codigoAtivoFinanceiro } = product;
    const done = await order({
      title: movement,
      // Next to the request, `order` gets a way to read the total held in this asset and the
      // amount by which it should change. The product states that amount in reais, while the
      // comparison needs cents.
      send: () => applyInvestment({ numeroSimulacaoAtivo, codigoCestaProduto, numeroVersaoCestaProduto, codigoAtivoFinanceiro }),
      ...totalChange(() => totalHeld(codigoAtivoFinanceiro), Money.cents(product.valorAplicacaoInicio), {}),
    });
    if (!done) return;
    // Runs only after a completed order, so that an abandoned one has no consequences for the
    // customer's suitability record. It isn't awaited, and the result screen opens straight away.
    afterInvesting(framing);
    // Adds the redemption time to the draft, so that the result screen can show it without asking
    // the bank again.
    finish('ApplicationPerformedSimulatorScene', { accountCredit });
  };

  return (
    <InvestConfirmation
      navigation={props.navigation}
      movement={movement}
      details={[
        { label: `Previsão em ${writeMonths(asked.months)}`, value: inReais(product.valorProjetado) },
        ...fact('Risco', shortRisk(product.nomeTipoRiscoAtivo)),
        ...fact('Prazo de resgate', accountCredit),
      ]}
      assets={[{ asset: assetOf(product, product.valorAplicacaoInicio), name: product.nomeAtivoFinanceiro }]}
      onConfirm={apply}
    >
      <ShortageNote {...movement} />
      <CardRows>
        <NavigationLine
          label="Sobre este investimento"
          onPress={() => props.navigation.push('AssetDescriptionScene', { asset: product })}
        />
      </CardRows>
    </InvestConfirmation>
  );
}

/** How many days it takes until redeemed money is in the account. Only exists for funds. */
function useAccountCredit(product?: SimulatedProduct): string | undefined {
  // The fallbacks only complete the body while there is no product. The request is disabled then,
  // because a missing product code doesn't equal the one for funds.
  const body = { codigoFundo: product?.codigoResgateLegado ?? 0, dataInicioAplicacao: product?.dataInicioAplicacao ?? '' };
  const { data, error } = useAnswer(consultComplementaryDataForApplicationInInvestmentFund, body, {
    enabled: product?.codigoProdutoInvestimentoFinanceiro === PRODUCT.FUND,
  });
  useErrorAlert(error);
  // Undefined while loading, after a failure and for products other than funds. The confirmation
  // doesn't wait for it.
  return data && writeSettlement(data.quantidadeDiaPrazoFinanceiroResgate);
}
