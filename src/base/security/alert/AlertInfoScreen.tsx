/*
 * Shows the bank's texts for one screen code, the transaction concerned and up to four buttons.
 * Changing the password and going home are offered in every case; the other two depend on whether
 * their target can be opened.
 */
import { type ScreenProps, screenRecord } from '@/core/navigation';
import { open } from '@/core/open';
import { useCanOpen } from '@/journeys/entries';
import { goHome } from '@/journeys/flow/goHome';
import { AlertItemRow } from './AlertItemRow';
import type { AnalysisParams } from './alert-item';
import { ServerTextScreen } from './ServerTextScreen';

/** Explains what the bank is doing about an alert, and what the customer should do. */
export default function AlertInfoScreen({ navigation, route: { params } }: ScreenProps<AnalysisParams & { codeScreen: number }>) {
  // The code belongs to this screen only, so the remaining parameters go on to the transaction
  // selection without it.
  const { codeScreen, ...analysis } = params;
  const finalCartao = params.finalNumberCard;
  const transactions = screenRecord('AlertTransactionSelection', analysis);
  const contestation = screenRecord('ContestationCardSelection', { finalCartao });
  const canCheck = useCanOpen(transactions);
  // The hook has to stay on the left of &&. On the right it would be skipped without a card
  // number, and React needs the same hooks in each render.
  const canContest = useCanOpen(contestation) && Boolean(finalCartao);
  const check = { label: 'Conferir outras transações', onPress: () => void open(transactions, navigation) };
  const contest = { label: 'Contestar uma compra', onPress: () => void open(contestation, navigation) };
  return (
    <ServerTextScreen
      navigation={navigation}
      code={codeScreen}
      buttons={[
        ...(canCheck ? [check] : []),
        { label: 'TROCAR MINHA SENHA', onPress: () => navigation.navigate('PasswordCentralScreen') },
        ...(canContest ? [contest] : []),
        { label: 'Ir para o início', onPress: goHome },
      ]}
    >
      <AlertItemRow item={params.alertItem} />
    </ServerTextScreen>
  );
}
