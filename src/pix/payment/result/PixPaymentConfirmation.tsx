import { useEffect } from 'react';
import { DateUtil } from '@/core/date';
import { KovNavigation, type Navigation } from '@/core/navigation';
import { Button } from '@/design-system/components/press/Button';
import { useFlow } from '@/journeys/flow/flow';
import type { Detail } from '@/journeys/pages/Details';
import { ResultScreen } from '@/journeys/pages/ResultScreen';
import { resetFromPixHome, resetNavigationToSpecificScreenFromPixInitial } from '../../shared/leave';
import { PIX_ESTADO_PAGAMENTOS as states } from '../../shared/states';
import { PAYMENT_ORIGIN } from '../../shared/tables';
import { type PixDraft, showAmount } from '../draft';
import { changeFacts, commentFact, fundsFacts, payeeFacts, repetitionFacts } from '../facts';
import { pixFlow } from '../flow';
import { dayOfTransfer } from '../recurrence/series';
import { showNewBalance } from '../showNewBalance';
import { priceDetails } from '../value/contents';
import { cancelLabel, cancelPayment } from './cancel';
import { endingOf } from './endings';
import { ResultRows } from './ResultRows';
import { useOutcome } from './useOutcome';

interface Props {
  navigation: Navigation;
  route: { name: string; params?: { flow?: string } };
}

function whenOf({ date, outcome, repetition }: PixDraft, state: number): Detail[] {
  if (state === states.AGENDADO.code) return [{ label: 'Agendado para', value: date }];
  if (state === states.PAGO.code && repetition) {
    return [
      { label: 'Agendado para', value: dayOfTransfer(date, repetition.frequency, 2) },
      { label: 'Transferido a 1ª vez em', value: date },
    ];
  }
  return [{ label: 'Data e hora', value: DateUtil.format(outcome?.moment ?? new Date(), 'DD/MM/YYYY [às] HH:mm') }];
}

/** Who has paid by a code has the next one at hand. */
function payAgain({ origin, safeMode }: PixDraft, navigation: Navigation) {
  if (origin !== PAYMENT_ORIGIN.READ_QRCODE) resetFromPixHome(navigation, { safeMode });
  else resetNavigationToSpecificScreenFromPixInitial(navigation, 'PixReadQRCode', { safeMode });
}

/** How the payment ended, and what can be done with it. */
export default function PixPaymentConfirmation(props: Props) {
  const { navigation } = props;
  const { draft, change } = useFlow(pixFlow, props);
  const { state, refusal, isAsking, askAgain } = useOutcome(draft);
  const { text, ...ending } = endingOf(state, draft);
  const cancel = cancelLabel(state);

  // biome-ignore lint/correctness/useExhaustiveDependencies: each state may have moved money
  useEffect(showNewBalance, [state]);

  async function pressCancel() {
    const { outcome, amount, date } = draft;
    if (!outcome) return;
    const next = await cancelPayment({ ...outcome, state, amount, date });
    if (next !== undefined) change({ outcome: { ...outcome, state: next } });
  }

  const another = { label: 'Fazer outro Pix', onPress: () => payAgain(draft, navigation) };
  const consult = askAgain && { label: 'Consultar de novo', onPress: askAgain };
  return (
    <ResultScreen
      {...ending}
      navigation={navigation}
      amount={showAmount(draft.amount)}
      text={[`para ${draft.payee.name}`, refusal?.message ?? text?.(draft)].filter(Boolean).join('\n')}
      details={[
        ...whenOf(draft, state),
        ...payeeFacts(draft),
        ...fundsFacts(draft, state === states.PAGO.code ? 'Pago com' : 'Pagar com'),
        ...changeFacts(draft),
        ...priceDetails(draft),
        ...repetitionFacts(draft),
        ...commentFact(draft),
      ]}
      next={isAsking ? undefined : (consult ?? another)}
      onClose={() => KovNavigation.goBack(true)}
    >
      {cancel && <Button kind="secondary" width="auto" label={cancel} onPress={() => void pressCancel()} />}
      <ResultRows draft={draft} state={state} navigation={navigation} />
    </ResultScreen>
  );
}
