import { type ScreenProps, screenRecord } from '@/core/navigation';
import { useOpener, useScreenOpener } from '@/journeys/entries';
import { goHome } from '@/journeys/flow/goHome';
import { SecurityQuestionnaireService } from '../SecurityQuestionnaireService';
import { AlertItemRow } from './AlertItemRow';
import type { AnalysisParams } from './alert-item';
import { ServerTextScreen } from './ServerTextScreen';

/** Explains what the bank is doing about an alert, and what the customer should do. */
export default function AlertInfoScreen({ navigation, route: { params } }: ScreenProps<AnalysisParams & { codeScreen: number }>) {
  const { codeScreen, ...analysis } = params;
  const goToListTransactions = useScreenOpener('AlertTransactionSelection', navigation);
  const check = goToListTransactions
    ? [{ label: 'Conferir outras transações', onPress: () => goToListTransactions(analysis) }]
    : [];
  const finalCartao = params.finalNumberCard;
  const goToContest = useOpener(screenRecord('ContestationCardSelection', { finalCartao }), navigation);
  const contest = finalCartao && goToContest ? [{ label: 'Contestar uma compra', onPress: goToContest }] : [];
  return (
    <ServerTextScreen
      navigation={navigation}
      code={codeScreen}
      load={() => SecurityQuestionnaireService.getScreenTexts(codeScreen)}
      buttons={[
        ...check,
        { label: 'TROCAR MINHA SENHA', onPress: () => navigation.navigate('PasswordCentralScreen') },
        ...contest,
        { label: 'Ir para o início', onPress: goHome },
      ]}
    >
      <AlertItemRow item={params.alertItem} />
    </ServerTextScreen>
  );
}
