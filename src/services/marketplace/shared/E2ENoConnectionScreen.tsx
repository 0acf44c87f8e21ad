/*
 * Tells the customer that the connection is missing and offers another try. `onValidateError`
 * opens this screen on top of the one whose request failed, which is why going back leads to the
 * right place.
 */
import type { ScreenProps } from '@/core/navigation';
import { renewAnswers } from '@/core/query';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Message } from '@/journeys/pages/Message';
import { TECHNICAL_ERROR_BUTTON_LABEL } from './errors';
import { E2EAnalytics } from './events';
import { NAV_HEADER_TITLE_TEXT } from './MarketHeader';

/** When the customer tries again, returns to the previous screen and reloads it. */
export default function E2ENoConnectionScreen({ navigation }: ScreenProps) {
  function retry() {
    E2EAnalytics.logPage('NoConnectionScreen', 'CLICK', 'TENTAR_DE_NOVO');
    navigation.goBack();
    // Not awaited: the customer is already leaving for the earlier screen while the answers are
    // renewed.
    void renewAnswers();
  }
  return (
    <ScreenContainer header={NAV_HEADER_TITLE_TEXT}>
      <Message
        iconName="ui-warning"
        title="Sem acesso à internet."
        text={'Verifique sua conexão à internet e tente\n novamente.'}
        action={{ label: TECHNICAL_ERROR_BUTTON_LABEL, onPress: retry }}
      />
    </ScreenContainer>
  );
}
