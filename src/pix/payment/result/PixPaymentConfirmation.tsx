/*
 * Draws the result of a Pix payment and follows its state. useOutcome supplies the state, a
 * possible refusal and a way to ask the bank again; from these and the draft come the texts,
 * facts, receipts and next action handed to ResultScreen. A cancellation on this screen writes its
 * new state into the draft's outcome. Banners, rating and cancelling appear under conditions of
 * their own.
 */
import { useEffect, useState } from 'react';
import { track } from '@/core/analytics';
import { KovNavigation, type Navigation } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { KovUser } from '@/core/user';
import type { Banner } from '@/journeys/banners/Banner';
import { BannerRow } from '@/journeys/banners/BannerRow';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { headOf } from '@/journeys/movement/movement';
import { ResultScreen } from '@/journeys/pages/ResultScreen';
import { KovAppRating } from '@/ui-kit/small/KovAppRating';
import { findPixBanners } from '../../banners/operations';
import { CancelButton } from '../../cancellation/CancelButton';
import { mayBeCancelled } from '../../cancellation/mayBeCancelled';
import { pixProfile } from '../../shared/profile';
import { PIX_ESTADO_PAGAMENTOS as states } from '../../shared/states';
import { reportCard } from '../credit/card/events';
import { pixOf } from '../facts';
import { pixFlow } from '../flow';
import { endingOf } from './endings';
import { closeResult, leadsBackToRequests, payAgain } from './leaveResult';
import { ResultRows } from './ResultRows';
import { useReceipts } from './receiptsOf';
import { resultFacts } from './resultFacts';
import { restartLabel, summaryHeading } from './summaryResult';
import { useOutcome } from './useOutcome';

/**
 * With the id abc, the action is CLICK||BANNER||ABC and the name PIX||BANNER||ABC.
 */
function sendEventBannerSectionClick({ id }: Banner) {
  const banner = `BANNER||${id}`.toUpperCase();
  track({ category: 'PIX', action: `CLICK||${banner}`, name: `PIX||${banner}` });
}

/** Shows banners of the bank. While they load, or if that fails, nothing is drawn. */
function PixBanners({ navigation }: { navigation: Navigation }) {
  const { data } = useAnswer(findPixBanners, { local: 'CONFIRMACAO' });
  if (!data?.banners?.length) return null;
  return <BannerRow banners={data.banners} navigation={navigation} onPress={sendEventBannerSectionClick} />;
}

/** Result of the payment, with further actions. */
export default function PixPaymentConfirmation(props: FlowProps) {
  const { navigation } = props;
  const { draft, change } = useFlow(pixFlow, props);
  const { state, refusal, isAsking, askAgain } = useOutcome(draft);
  // text is taken out because it is a function of the draft, while the screen gets a finished
  // string.
  const { text, ...ending } = endingOf(state, draft, isAsking);
  // Fixed on the first render, so this time doesn't move when the screen is drawn again.
  const [shownAt] = useState(() => KovUser.serverNow());
  const isPaid = state === states.PAGO.code;
  const paidCard = isPaid && draft.card?.name;

  // The effect depends on the card's name alone, so redrawing a paid result doesn't report it
  // again, while a change from waiting to paid does trigger it.
  useEffect(() => {
    if (paidCard) reportCard('FINISH_VIP', `Pagou o Pix com o cartão ${paidCard}`);
  }, [paidCard]);

  const { outcome, amount, date } = draft;
  // The first receipt becomes the screen's main one and the others become rows. An empty list
  // gives undefined and no rows.
  const [receipt, ...receipts] = useReceipts(draft, state, navigation);
  const head = headOf(pixOf(draft));
  const { hasSummaryResult } = pixProfile();
  const again = hasSummaryResult ? restartLabel(draft) : 'Fazer outro Pix';
  const another = {
    label: leadsBackToRequests(draft) ? 'Ver cobranças recebidas' : again,
    onPress: () => payAgain(draft, navigation),
  };
  // Asking again takes precedence over a new payment as the next action; while the bank is being
  // asked, neither is offered.
  const consult = askAgain && { label: 'Consultar de novo', onPress: askAgain };
  // The spread comes first so that the heading below can replace the one in ending. A refusal's
  // message takes the place of the ending's text, and filter drops a line that is missing.
  // Scheduled payments also count as done, so they can show banners, but the rating needs a paid
  // one.
  return (
    <ResultScreen
      {...ending}
      heading={hasSummaryResult ? summaryHeading(state) : ending.heading}
      amount={head.amount}
      text={[head.text, refusal?.message ?? text?.(draft)].filter(Boolean).join('\n')}
      details={resultFacts(draft, state, shownAt)}
      receipt={receipt}
      next={isAsking ? undefined : (consult ?? another)}
      exit={{ label: 'Sair da área pix', onPress: () => KovNavigation.goBack(true) }}
      onClose={() => closeResult(draft, navigation, refusal)}
    >
      <ResultRows draft={draft} receipts={receipts} state={state} navigation={navigation} />
      {outcome && mayBeCancelled({ state, date }) && (
        <CancelButton
          payment={{ ...outcome, state, amount, date }}
          endsSeries={draft.repetition !== undefined && state === states.AGENDADO.code}
          onCancelled={(next) => change({ outcome: { ...outcome, state: next } })}
        />
      )}
      {ending.kind === 'done' && !draft.safeMode && <PixBanners navigation={navigation} />}
      {isPaid && <KovAppRating feature="RTNG_PIX_PAYMENT" />}
    </ResultScreen>
  );
}
