import { useEffect, useState } from 'react';
import { beginRelease } from '@/base/device/release/beginRelease';
import { HOME_ITEMS_IDS } from '@/core/accounts';
import { AuthorizedBundleNavigation } from '@/core/authorisation';
import { EventBus } from '@/core/events';
import { enabled, PILOT_APP_CONSTANTS } from '@/core/features';
import type { Navigation, NavigationRecord } from '@/core/navigation';
import { open } from '@/core/open';
import { PreferencesPersistenceAS } from '@/core/storage';
import { KovUser } from '@/core/user';
import { KovInfoCard } from '@/ui-kit/row/KovInfoCard';

/** Something that the customer should see to. Also the engagement engine sends such. */
interface Info {
  icon: string;
  title: string;
  content: string;
  buttonLabelYes: string;
  buttonLabelNo?: string;
  /** Absent: releasing this phone. */
  action?: NavigationRecord;
}

const release: Info = {
  icon: 'lightbulb-4',
  title: 'Liberar este dispositivo?',
  content:
    'Este dispositivo não está liberado para movimentar sua conta, fazer transferências, pagamentos e outros. Gostaria de liberar?',
  buttonLabelYes: 'LIBERAR',
  buttonLabelNo: 'AGORA NÃO',
};

/** Nobody is asked to release the phone more than twice. */
const asksForRelease = async () =>
  enabled({ pilot: PILOT_APP_CONSTANTS.LIBERACAO_EMERGENCIAL }) &&
  AuthorizedBundleNavigation.isNotAuthorized() &&
  PreferencesPersistenceAS.shouldAuthorizationBannerAppear(KovUser.mci, HOME_ITEMS_IDS.INFO_CARD);

export function InfoCard({ navigation }: { navigation: Navigation }) {
  const [info, setInfo] = useState<Info>();
  useEffect(() => {
    asksForRelease().then((asks) => asks && setInfo(release));
    return EventBus.subscribe('SHOW_INFO_CARD', 'Home', setInfo);
  }, []);
  if (!info) return null;

  function accept() {
    setInfo(undefined);
    if (info?.action) void open(info.action, navigation);
    else beginRelease(navigation);
  }
  return (
    <KovInfoCard
      icon={info.icon}
      title={info.title}
      description={info.content}
      buttonLabel={info.buttonLabelYes}
      buttonAction={accept}
      closeLabel={info.buttonLabelNo}
      onCloseAction={() => setInfo(undefined)}
    />
  );
}
