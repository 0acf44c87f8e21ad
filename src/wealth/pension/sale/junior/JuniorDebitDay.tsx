import { useEffect } from 'react';
import { customerText } from '@/core/errors';
import { optional, useAskedOnce } from '@/core/query';
import { QuoteScreen, useQuote } from '@/insurance';
import type { FlowProps } from '@/journeys/flow/flow';
import { Loaded } from '@/journeys/pages/Loaded';
import { isEducation, type SaleDraft } from '../draft';
import { getBestEducationDebitDay } from '../education/operations';
import { sendAdjustJuniorEvent } from '../events';
import { checkDebit, DebitChoice } from '../hiring/DebitChoice';
import { monthlyTotal } from '../hiring/hiring';
import { getBestDebitDay } from './operations';

/**
 * Without a suggestion, the customer chooses the day. In the education journey they don't have to, so there they read why none is
 * suggested.
 */
const suggestionFor = async (forEducation: boolean): Promise<{ day?: number; problem?: string }> =>
  forEducation
    ? getBestEducationDebitDay().then(
        (day) => ({ day }),
        (failure) => ({ problem: customerText(failure) }),
      )
    : { day: await optional(getBestDebitDay()) };

export default function JuniorDebitDay(props: FlowProps) {
  const quote = useQuote<SaleDraft>(props);
  const { draft, change } = quote;
  const forEducation = isEducation(draft);
  const best = useAskedOnce(() => suggestionFor(forEducation));
  const suggested = best.data?.day || undefined;
  useEffect(() => {
    if (suggested && !draft.debitDay) change({ debitDay: suggested });
  }, [suggested, draft.debitDay, change]);

  function goOn() {
    sendAdjustJuniorEvent(draft, 'KovSegPrevJrEduBTMDataDebitoAvancar');
    // In the education journey, the customer can leave the choice of the day to the pension company.
    if (checkDebit(draft, forEducation)) void quote.next();
  }

  return (
    <QuoteScreen
      quote={quote}
      title={monthlyTotal(draft) > 0 ? 'Qual é o melhor dia para o débito?' : 'De onde vem o dinheiro?'}
      next={best.data && { onPress: goOn }}
    >
      <Loaded query={best}>{({ problem }) => <DebitChoice quote={quote} suggested={suggested} hint={problem} />}</Loaded>
    </QuoteScreen>
  );
}
