/*
 * Shows what an amount would buy of the suggested portfolio, and sends the purchase once the
 * customer has signed. The lots and their cost are an estimate made here, while the bank gets just
 * the portfolio's code and the amount. The number of the customer's latest request is noted
 * beforehand, so that after a lost answer a new purchase can be told from an old one. Refusals
 * outside a closed market lead to a choice of ways on, one of which starts the order again.
 */
import { KovBundleNavigation } from '@/core/bundles';
import type { KovError } from '@/core/errors';
import { customerText } from '@/core/errors';
import { routeTo, type ScreenProps } from '@/core/navigation';
import { optional } from '@/core/query';
import { type Cents, inReais, Money, writeMoney } from '@/core/text';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { AmountHead } from '@/journeys/amounts/AmountHead';
import { tell } from '@/journeys/asking/ask';
import { choose } from '@/journeys/asking/choose';
import { backBefore } from '@/journeys/flow/backBefore';
import { actionOf, headOf, type Movement } from '@/journeys/movement/movement';
import { sign } from '@/journeys/order/sign';
import { Details } from '@/journeys/pages/Details';
import { CURRENT_ACCOUNT } from '@/journeys/source/source';
import { alertError } from '@/journeys/task/run';
import { leaveOrderFor, showSent } from '../shared/StockOrderResult';
import { StockRows, writeShares } from '../shared/StockRows';
import { StocksHeader } from '../shared/StocksHeader';
import { confirmWallet, getMyWallet, type MyWallet, type SuggestedWallet } from './operations';
import { estimate, isPurchaseAfter } from './orders';

/** The bank's code for orders outside the trading hours, when trying again is no use. */
const CLOSED_MARKET = '264000';

/** The amount is in cents. */
type Props = ScreenProps<{ wallet: SuggestedWallet; amount: Cents }>;

const explain = () =>
  tell({
    title: 'Entenda sua carteira',
    text: 'Dividimos o valor entre as empresas e compramos ações inteiras, ao preço do momento. O que sobrar fica na sua conta.',
    yes: 'OK',
  });

export default function WalletConfirmScreen({ navigation, route }: Props) {
  const { wallet, amount } = route.params;
  const { codigoCarteira, nomeCarteira } = wallet.carteira;
  const lots = estimate(wallet, amount);
  // With an amount of 60,000 cents and lots for 50,973, the estimated remainder below is 9,027
  // cents. It stays in the account.
  const cost = Money.sum(lots.map((lot) => lot.cost));
  const movement: Movement = { does: 'invest', amount, isLimit: true, payee: nomeCarteira, source: CURRENT_ACCOUNT };

  async function confirm() {
    const done = await sign<MyWallet, { before?: MyWallet }>({
      title: movement,
      leave: () => leaveOrderFor(routeTo('MyWalletScreen'), navigation),
      // The bank may refuse this to whoever has no portfolio yet. Then nothing shows whether a later one is new. Only the number, because the
      // value changes by itself.
      prepare: async () => ({ before: await optional(getMyWallet().then(({ numeroSolicitacao }) => ({ numeroSolicitacao }))) }),
      // Amounts are in cents on this screen, but the bank takes reais, so 60,000 is sent as 600.
      send: (password) => confirmWallet({ carteira: { codigoCarteira }, valorDoInvestimento: Money.reais(amount) }, password),
      lookUp: async ({ before }) => {
        // Without an answer from before the purchase, nothing is looked up and the outcome stays
        // unknown. An older portfolio could otherwise pass for the new purchase.
        const mine = before && (await getMyWallet());
        return mine && isPurchaseAfter(before, mine, amount, wallet) ? mine : undefined;
      },
      tell: (error) => (error.errorCode === CLOSED_MARKET ? alertError(error) : void offerWays(error)),
    });
    if (!done) return;
    // The amount entered was only an upper limit, so it isn't used when the bank leaves out the
    // value. The result then shows no amount.
    const ordered = done.answer.valorSolicitacao;
    showSent(navigation, {
      title: 'Ordens de compra enviadas',
      amount: ordered === undefined ? undefined : inReais(ordered),
      text: nomeCarteira,
      follow: { label: 'Ver minha carteira', screen: 'MyWalletScreen' },
    });
  }

  async function offerWays(error: KovError) {
    // The options carry functions, and the chosen one is called below. Trying again runs confirm
    // from its start, so the latest request number is read afresh. If nothing is chosen, the
    // customer stays on this screen.
    const way = await choose<() => unknown>({
      title: 'Não foi possível investir',
      text: customerText(error),
      options: [
        { label: 'Tentar de novo', iconName: 'ui-update', value: confirm },
        { label: 'Agora não', iconName: 'undo', value: () => backBefore(navigation, 'WalletInvestmentScreen') },
        { label: 'Ir para a tela inicial', iconName: 'ui-home', value: () => KovBundleNavigation.closeBundle() },
      ],
    });
    way?.();
  }

  return (
    <ScreenContainer
      header={<StocksHeader navigation={navigation} title="Confirmar" onInfo={explain} />}
      footer={<Button label={actionOf(movement)} onPress={() => void confirm()} />}
    >
      <AmountHead {...headOf(movement)} />
      <Details
        details={[
          { label: 'Compra estimada', value: writeMoney(cost) },
          { label: 'Sobra estimada', value: writeMoney(Money.minus(amount, cost)) },
        ]}
      />
      <StockRows
        title="O que você compra"
        stocks={lots}
        describe={(lot) => ({ description: `${writeShares(lot.quantity)} · ${writeMoney(lot.cost)}` })}
      />
    </ScreenContainer>
  );
}
