/*
 * Shows the switch for the Radar's notices and turns them on or off at the bank. The switch takes
 * its value from the cached status, which turn changes after the bank has accepted, so a failed
 * attempt leaves it where it was. Turning on also asks for the phone's permission and stores the
 * phone's own status for the account. If the status can't be read, a row for trying again takes
 * the switch's place.
 */
import { mayNotify } from '@/base';
import { AccountManagerPersistenceAS } from '@/core/accounts';
import { KovError } from '@/core/errors';
import { changeAnswer, orFailure, useAnswer } from '@/core/query';
import { KovRNNotificationManager } from '@/core/shell';
import { KovUser } from '@/core/user';
import { Switch } from '@/design-system/components/choice/Switch';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { ask } from '@/journeys/asking/ask';
import { CardRows } from '@/journeys/pages/CardRows';
import { retry } from '@/journeys/task/retry';
import { alertError, run } from '@/journeys/task/run';
import { openHBK } from '../../partners/exits';
import { reportStocks } from '../shared/events';
import { RADAR_STRATEGY } from '../shared/strategies';
import { activateNotification, deactivateNotification, getStatusNotification } from './operations';

/**
 * The same object serves as the request and as the key of the cached status, so the query and
 * changeAnswer must both use it.
 */
const strategy = { strategyCod: RADAR_STRATEGY };
const NO_VALID_INVESTOR = '52000';
const PATH = 'corvane/radar/acompanhamento';

/**
 * Handles a failed activation. One error code means that the customer's registration as an
 * investor is incomplete, which trying again wouldn't solve, so that case offers the way to the
 * investments app. Other errors get the usual alert with a title of its own.
 */
async function explain(error: Error) {
  if (!(error instanceof KovError) || error.errorCode !== NO_VALID_INVESTOR) {
    reportStocks(PATH, 'Erro ao ativar notificações');
    return alertError(error, { title: 'Não foi possível ativar os avisos' });
  }
  reportStocks(PATH, 'Erro ao ativar notificações: investidor inválido');
  const agrees = await ask({
    title: 'Falta completar seu cadastro de investidor',
    text: 'Complete-o no app Kov Investimentos para receber os avisos do Radar.',
    yes: 'Ir para o app de investimentos',
  });
  if (agrees) await openHBK('IMC');
}

async function turn(isOn: boolean) {
  // Read before the first wait, so the phone's status is stored for the account that was active
  // when the switch was pressed.
  const { account } = KovUser;
  // Just the activation uses explain, because its texts speak about turning the notices on.
  const done = await (isOn ? run(() => activateNotification(strategy), explain) : run(() => deactivateNotification(strategy)));
  if (!done) return;
  changeAnswer(getStatusNotification, strategy, () => ({ isOn }));
  // When switching this off, the phone's other notifications stay as they are.
  if (!isOn) return;
  // Comes after the bank has accepted, so the phone doesn't ask for permission for notices that
  // couldn't be activated.
  await orFailure(mayNotify()); // otherwise, nothing would ever appear on a phone that hasn't been asked
  KovRNNotificationManager.setNotificationStatus(true, (reported) => {
    // Stores the status that the phone reports back, which may differ from the true that was
    // requested.
    if (account) void AccountManagerPersistenceAS.updateAccountNotificationStatus(account, reported);
  });
}

export function NotificationSwitch() {
  const { data, isLoading, error: failure, refetch } = useAnswer(getStatusNotification, strategy);
  // If the state is unknown, a switch would wrongly say that it is off.
  if (failure) {
    // The retry supplies both the row's text and its action, so the two fit the kind of failure.
    const { label, onPress } = retry(failure, refetch);
    return (
      <CardRows>
        <NavigationLine
          chevron={false}
          label="Avisos do Radar"
          value={label}
          description="Não foi possível consultar."
          prefixIconProps={{ name: 'ui-update' }}
          onPress={onPress}
        />
      </CardRows>
    );
  }
  return (
    <CardRows>
      <Switch
        label="Avisos do Radar"
        description="Saiba de cada nova sugestão"
        loading={isLoading}
        value={data?.isOn ?? false}
        onValueChange={(isOn) => void turn(isOn)}
      />
    </CardRows>
  );
}
