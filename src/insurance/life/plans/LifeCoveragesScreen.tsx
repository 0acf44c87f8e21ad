/*
 * Shows the chosen plan in detail: its monthly price, the premium service and the covers. The plan
 * is already in the draft, so only the premium service has to be fetched. Its result goes into the
 * draft as well, where the order takes it up for the result screen.
 */
import { customerText } from '@/core/errors';
import { useAskedOnce } from '@/core/query';
import { inReais } from '@/core/text';
import { AmountHead } from '@/journeys/amounts/AmountHead';
import type { FlowProps } from '@/journeys/flow/flow';
import { Loaded } from '@/journeys/pages/Loaded';
import { Figures } from '../../kit/Figures';
import { QuoteScreen } from '../../quote/QuoteScreen';
import { mustHave, useQuote } from '../../quote/quote';
import { type LifeDraft, quoteKeyOf, quoteOf } from '../draft';
import { getPremiumServiceCoverage } from '../operations';
import { CoverageRows } from './CoverageRows';
import { premiumSection, SET_WITH_PREMIUM_SERVICE } from './plans';

/**
 * Answers null without a request unless the quote's set is the one with the premium service. The
 * quote must exist, or `quoteOf` throws.
 */
async function getDetailCoverage(draft: LifeDraft) {
  const { codigoConjunto, codigoItemModalidade, codigoPessoaTitular } = quoteOf(draft);
  if (codigoConjunto !== SET_WITH_PREMIUM_SERVICE) return null;
  const asked = { ...quoteKeyOf(draft), codigoItemModalidade, codigoPessoaCotacao: codigoPessoaTitular };
  return getPremiumServiceCoverage(asked);
}

export default function LifeCoveragesScreen(props: FlowProps) {
  const quote = useQuote<LifeDraft>(props);
  const { draft } = quote;
  const plan = mustHave(draft.plan, 'the plan');
  // Null is stored too: it tells that the plan lacks the service, whereas a missing value means
  // that nothing has been found out yet.
  const premium = useAskedOnce(async () => {
    const premiumService = await getDetailCoverage(draft);
    quote.change({ premiumService });
    return premiumService;
  });
  // Only the premium section depends on the request. It stays out while loading and shows its own
  // error, with the price and the covers still on the page.
  return (
    <QuoteScreen quote={quote} next={{ onPress: () => quote.next() }}>
      <AmountHead amount={inReais(plan.valorPremioMensal)} text={`por mês, no plano ${plan.textoPlano}`} />
      {!premium.isLoading && (
        <Loaded query={premium} isPart why={(error) => `Erro ao obter dados da cotação\n${customerText(error)}`}>
          {(service) => <Figures sections={[premiumSection(service)]} />}
        </Loaded>
      )}
      <CoverageRows group={plan} codigoItemModalidade={quoteOf(draft).codigoItemModalidade} navigation={props.navigation} />
    </QuoteScreen>
  );
}
