/*
 * Opens the individual sale: it gathers the data that the later steps need, settles the investor's
 * profile and then asks for the kind of plan. The order matters, because the questionnaire starts
 * only after the requests have succeeded, and the quote is created only when both results are
 * there. Until then a loading page is shown, and a customer without a profile leaves the bundle.
 */
import { useEffect, useState } from 'react';
import { KovBundleNavigation } from '@/core/bundles';
import { optional, useAskedOnce } from '@/core/query';
import { QuoteScreen, useQuote } from '@/insurance';
import { tell } from '@/journeys/asking/ask';
import type { FlowProps } from '@/journeys/flow/flow';
import { Loaded } from '@/journeys/pages/Loaded';
import { validateProfile } from '../../../investments/profile/gate';
import { PensionPage } from '../../shared/PensionPage';
import { findTextByFieldName } from '../../shared/texts';
import { getContacts } from '../../withdrawal/operations';
import { admit } from '../opening';
import { checkClientPensionPlan, getSummaryData, type ProductCard, retrieveInformationalTextsRequest } from '../operations';
import { PlanKind } from '../PlanKind';
import { getDataNegotiationCard } from './operations';
import { type IndividualDraft, individualSale, isByAmountOnly, profileCodeOf } from './product';

async function doRequests(card?: ProductCard): Promise<IndividualDraft> {
  // The card comes from the route's parameters and its number is needed by a request below, so the
  // sale stops here without one.
  if (!card) throw new Error('The sale was opened without its product');
  // The requests run together, and a failure in one of them fails the opening as a whole. The
  // contacts are the exception: they are wrapped in optional, and the sale can go on without
  // registered ones.
  const [clientPensionPlan, personalData, texts, dataNegotiation, registeredContacts] = await Promise.all([
    admit(checkClientPensionPlan),
    getSummaryData(),
    retrieveInformationalTextsRequest(),
    getDataNegotiationCard({ numeroCartao: card.numeroIdentificadorCartao }),
    optional(getContacts()),
  ]);
  // Starts with a term of 10 years, which the simulations use until the customer picks another in
  // the third step.
  return { card, clientPensionPlan, personalData, texts, dataNegotiation, registeredContacts, rightTermYearChoose: 10 };
}

/**
 * Loads the data for the sale and opens the questionnaire about the investor's profile. Customers who don't complete it leave
 * this screen.
 */
export default function InvestmentSales(props: FlowProps<{ data: ProductCard }>) {
  const { navigation, route } = props;
  const opening = useAskedOnce(() => doRequests(route.params.data));
  const [codeInvestorprofile, setProfile] = useState<number>();
  // A boolean instead of the data itself, so the effect depends on loading having succeeded and
  // not on the identity of the data object.
  const isAdmitted = opening.data !== undefined;
  // biome-ignore lint/correctness/useExhaustiveDependencies: opens the questionnaire only once
  useEffect(() => {
    if (!isAdmitted) return;
    // A completed questionnaire stores the profile code, which triggers the switch to the first
    // step. An empty result closes the bundle.
    void validateProfile(navigation, { typeCall: 'REFUSAL', mayBeExpired: true }).then((profile) =>
      profile ? setProfile(profileCodeOf(profile)) : KovBundleNavigation.closeBundle(),
    );
  }, [isAdmitted]);

  if (opening.data && codeInvestorprofile !== undefined)
    return <FirstStep {...props} first={{ ...opening.data, codeInvestorprofile }} />;
  // The data can already be there while the questionnaire is still open, so it is withheld from
  // Loaded. Errors still come through with the rest of the query.
  return (
    <PensionPage title="Novo plano">
      <Loaded query={{ ...opening, data: undefined }} alert={{ leave: KovBundleNavigation.closeBundle }}>
        {() => null}
      </Loaded>
    </PensionPage>
  );
}

/**
 * A component of its own, because useQuote needs the complete first draft and a hook can't be
 * called conditionally in the screen above. For a product sold by amount only, the next step is
 * skipped, so the kind of entry it would have asked for is filled in here.
 */
function FirstStep({ first, ...props }: FlowProps & { first: IndividualDraft }) {
  const quote = useQuote(props, { sale: individualSale, draftOf: () => first });
  const { draft } = quote;

  return (
    <QuoteScreen
      quote={quote}
      title="Qual plano combina com você?"
      subtitle={findTextByFieldName(draft.texts, 'txtVenda')}
      next={{}}
      onSubmit={() => void quote.next(isByAmountOnly(draft) ? { ContributionOrDesired: 'contributionAmount' } : {})}
      onError={() => tell({ title: 'Escolha o tipo de plano', text: 'Ele depende de como você declara o Imposto de Renda.' })}
    >
      <PlanKind draft={draft} onChange={quote.change} />
    </QuoteScreen>
  );
}
