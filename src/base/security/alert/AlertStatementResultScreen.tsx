import { BUNDLES } from '@/core/bundles';
import { NavigationTypes } from '@/core/navigation';
import { useOpener } from '@/journeys/entries';
import { AlertItemRow } from './AlertItemRow';
import { AlertResult, type AlertResultProps } from './AlertResult';

/** Ends an alert about the account. */
export default function AlertStatementResultScreen({ navigation, route }: AlertResultProps) {
  const openStatement = useOpener({ type: NavigationTypes.SCREEN, targetBundle: BUNDLES.EXTRATO }, navigation);
  const ways = openStatement && [{ label: 'Ver extrato', onPress: () => openStatement() }];
  return (
    <AlertResult navigation={navigation} route={route} ways={ways} worksWithoutTexts>
      <AlertItemRow item={route.params.alertItem} />
    </AlertResult>
  );
}
