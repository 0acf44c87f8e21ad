import { useEffect } from 'react';
import { beginRelease } from '@/base/device/release/beginRelease';
import { HOME_ITEMS_IDS } from '@/core/accounts';
import { AuthorizedBundleNavigation as gate, settleStatus } from '@/core/authorisation';
import { EventBus } from '@/core/events';
import { inPilot } from '@/core/features';
import type { Navigation } from '@/core/navigation';
import { open } from '@/core/open';
import { useAnswer } from '@/core/query';
import { scopedStore } from '@/core/state';
import { PreferencesPersistenceAS } from '@/core/storage';
import { currentLogin, KovUser } from '@/core/user';
import { INFO_CARD_STATUS, type InfoCardRecord, type InfoCardStatus, SHOW_INFO_CARD } from '@/engagement/contents/info-card';
import { KovInfoCard } from '@/ui-kit/row/KovInfoCard';

/** A card about something the customer should do: release this phone, or whatever the engagement service sends. */
type Info = Partial<InfoCardRecord> & { buttonLabelNo?: string };

const release: Info = {
  icon: 'lightbulb-4',
  title: 'Liberar este dispositivo?',
  content:
    'Este dispositivo não está liberado para movimentar sua conta, fazer transferências, pagamentos e outros. Gostaria de liberar?',
  buttonLabelYes: 'LIBERAR',
  buttonLabelNo: 'AGORA NÃO',
};

/** False if the bank doesn't say, because the phone may well have been released. */
async function isLocked() {
  await settleStatus();
  return gate.isNotAuthorized() && !gate.isWithoutConsult();
}

/** The customer is asked at most twice to release the phone. */
const asksForRelease = async () =>
  inPilot('LIBERACAO_EMERGENCIAL') &&
  (await isLocked()) &&
  PreferencesPersistenceAS.shouldAuthorizationBannerAppear(KovUser.mci, HOME_ITEMS_IDS.INFO_CARD);

/** The phone may have been released since the card appeared. */
const needsRelease = async () => gate.isNotAuthorized();

/** The home starts again after every journey. It then still shows the card, unless the customer has already answered it. */
const card = scopedStore('session', () => ({ latest: undefined as Info | undefined, wasShown: false, mayAsk: true }));

// Not only while the home is open, because the card may come during a question that follows the login.
EventBus.subscribe(SHOW_INFO_CARD, 'Home', (latest: Info) => card.setState({ latest, wasShown: false }));

async function offerRelease() {
  if (!card.getState().mayAsk) return;
  card.setState({ mayAsk: false });
  const login = currentLogin();
  if ((await asksForRelease()) && !login.isOver && !card.getState().latest) card.setState({ latest: release });
}

function tellStatus({ mirvoID }: Info, status: InfoCardStatus['status']) {
  if (mirvoID) EventBus.publish(INFO_CARD_STATUS, { mirvoID, status });
}

export function InfoCard({ navigation }: { navigation: Navigation }) {
  const { latest, wasShown } = card();
  const { data: isToRelease } = useAnswer(needsRelease);
  const info = latest === release && isToRelease === false ? undefined : latest;
  useEffect(() => void offerRelease(), []);
  useEffect(() => {
    if (!latest || wasShown) return;
    card.setState({ wasShown: true });
    tellStatus(latest, 'displayed');
  }, [latest, wasShown]);
  if (!info) return null;

  function close(status: 'clicked' | 'closed') {
    card.setState({ latest: undefined });
    if (info) tellStatus(info, status);
  }
  function accept() {
    close('clicked');
    if (info === release) beginRelease(navigation);
    else if (info?.action) void open(info.action, navigation);
  }
  return (
    <KovInfoCard
      icon={info.icon}
      title={info.title}
      description={info.content}
      buttonLabel={info.buttonLabelYes}
      buttonAction={accept}
      closeLabel={info.buttonLabelNo}
      onCloseAction={() => close('closed')}
    />
  );
}
