import type { ScreenProps } from '@/core/navigation';
import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Title } from '@/design-system/components/text/Title';
import { useBack } from '@/journeys/flow/useBack';
import { order } from '@/journeys/order/order';
import { alertError } from '@/journeys/task/run';
import { KovFade } from '@/ui-kit/basics/KovFade';
import { finishAnalysis } from '../operations';
import type { SecurityPush } from '../SecurityAlertUtils';
import { SecurityFlowTexts } from '../texts';
import { AlertRow } from './AlertItemRow';
import { alertRowOf, analysisOf, confirmationOf, pushIn } from './alert-item';

const { NAVIGATE, TITLE, VALUE } = SecurityFlowTexts;

/** Code of the texts for a transaction that the customer recognises. */
const THANKS = 1;

const YES = 'Sim, fui eu';

/** Opened by a push message. It asks whether the customer recognises a suspicious transaction. */
export default function SecurityPushAlertScreen({ navigation, route: { params } }: ScreenProps<Partial<SecurityPush>>) {
  const push = pushIn(params);
  const analysis = analysisOf(push);
  const { agency, finalCard } = push.alertTransaction;
  useBack(() => navigation.navigate('HomeTabContainer')); // at the tab from which the message was opened

  async function recognise() {
    const done = await order({
      title: confirmationOf(push) ?? YES,
      // The bank closes an analysis only once.
      repeatable: true,
      send: () => finishAnalysis({ codigoFicha: analysis.analysisCode, indicatorFraude: VALUE.LAWFUL }),
      tell: (failure) => alertError(failure, { title: TITLE.OOOPS }),
    });
    if (!done) return;
    const screen = analysis.isCard ? NAVIGATE.SCREEN_CARD_ALERT : 'AlertStatementResult';
    navigation.navigate(screen, { ...analysis, alertItem: { ...analysis.alertItem, screen: THANKS } });
  }
  const ask = () =>
    navigation.navigate(
      analysis.isCard ? NAVIGATE.SCREEN_CONSULT_QUESTION_CARD : NAVIGATE.SCREEN_CONSULT_QUESTION_CARD_OTHER,
      analysis,
    );

  return (
    <ScreenContainer
      header={<NavbarHeader />}
      footer={
        <>
          <Button label={YES} kind="secondary" onPress={() => void recognise()} />
          <Button label="Não reconheço" kind="secondary" onPress={ask} />
        </>
      }
    >
      <Title size="large">Você reconhece esta transação?</Title>
      {/* The message may have come without the transaction. Customers who only have a card have no branch. */}
      <KovFade visible={Boolean(agency || finalCard)}>
        <AlertRow {...alertRowOf(push)} />
      </KovFade>
    </ScreenContainer>
  );
}
