/*
 * Lists the pension plans on sale and explains the one that the customer taps before starting its
 * simulation. Loading first checks whether the customer may buy here, and asks for the products
 * only if no branch visit is needed. The eligibility rules are fetched per plan on tapping, and a
 * confirmed plan is passed to the next screen as a route parameter.
 */
import { KovBundleNavigation } from '@/core/bundles';
import type { ScreenProps } from '@/core/navigation';
import { optional, useAnswer } from '@/core/query';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { ask } from '@/journeys/asking/ask';
import { CardRows } from '@/journeys/pages/CardRows';
import { Loaded } from '@/journeys/pages/Loaded';
import { run } from '@/journeys/task/run';
import { PensionPage } from '../../shared/PensionPage';
import { clientOf } from '../draft';
import { OnlyAtBranch } from '../OnlyAtBranch';
import { admit, cardRequestOf, needsBranch } from '../opening';
import { checkClientPensionPlan, getSummaryData, type ProductCard, postCards } from '../operations';
import { getRulesEligibilitySurvivalProductRequisition } from './operations';

/**
 * Takes the place of the rules when they can't be loaded, so the customer can still go on to the
 * simulation.
 */
const RULES_LATER = 'Não foi possível consultar as regras agora. Elas estão no regulamento, que você vê antes de contratar.';

/** Returns null if the customer has to go to a branch. */
async function loadProducts() {
  const clientPensionPlan = await admit(checkClientPensionPlan);
  // Stops before the personal data and the cards are requested, since neither is needed for the
  // branch notice.
  if (needsBranch(clientPensionPlan)) return null;
  return postCards(cardRequestOf(clientOf({ clientPensionPlan, personalData: await getSummaryData() }), 1));
}

/**
 * Puts the rules as bullets under the description, with a blank line between: "Plano X" with rules
 * A and B gives "Plano X", an empty line, "• A" and "• B". An empty list of rules leaves just the
 * description, while a failed lookup gives the fallback sentence. The trim removes the blank lines
 * at the edges when either part is missing.
 */
async function describe({ numeroIdentificadorCartao: numeroCartao, textoDescricao }: ProductCard): Promise<string> {
  const rules = await optional(getRulesEligibilitySurvivalProductRequisition({ numeroCartao }));
  return [textoDescricao, '', ...(rules?.map((rule) => `• ${rule}`) ?? [RULES_LATER])].join('\n').trim();
}

export default function SaleProductList({ navigation }: ScreenProps) {
  const products = useAnswer(loadProducts);

  async function present(card: ProductCard) {
    const text = await run(() => describe(card));
    // Without a text there is nothing to confirm, so the customer stays on the list.
    if (text === undefined) return;
    if (await ask({ title: card.textoTitulo, text, yes: 'Simular', no: 'Agora não' }))
      navigation.navigate('InvestmentSales', { data: card });
  }

  function draw(cards: ProductCard[] | null) {
    // Null means that a branch is needed. An empty list isn't null and goes on to the notice that
    // no plan is for sale.
    if (!cards) return <OnlyAtBranch />;
    return (
      <CardRows
        title="Escolha o plano"
        empty={{ iconName: 'tv-investimentos', title: 'Nenhum plano à venda agora', text: 'Volte a olhar em alguns dias.' }}
      >
        {cards.map((card) => (
          <NavigationLine
            key={card.numeroIdentificadorCartao}
            testID={`listOptions-${card.numeroIdentificadorCartao}`}
            label={card.textoTitulo}
            description={card.textoDescricao}
            onPress={() => void present(card)}
          />
        ))}
      </CardRows>
    );
  }

  return (
    <PensionPage title="Novo plano">
      <Loaded query={products} alert={{ leave: KovBundleNavigation.closeBundle }}>
        {draw}
      </Loaded>
    </PensionPage>
  );
}
