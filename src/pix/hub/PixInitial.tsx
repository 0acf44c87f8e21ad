/*
 * Decides once, at the first render, whether the customer may use the Pix area, and then shows one
 * of three things. A refusal leaves an empty frame, and its function runs in an effect. Safe mode
 * leads to a reduced hub, anything else to the full one. The full hub starts either with the
 * payment it was opened for or with the greetings. Scanned codes, typed keys, pasted codes and
 * recent recipients all produce a draft that goes through onPayment to pixFlow.begin.
 */
import { useEffect, useState } from 'react';
import { AccessibilityUtil } from '@/core/device';
import type { Navigation, ScreenProps } from '@/core/navigation';
import { renewAnswers, useAskedOnce } from '@/core/query';
import { isYes } from '@/core/text';
import { KovUser } from '@/core/user';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { EntryList, EntryTiles } from '@/journeys/entries';
import { CardRows } from '@/journeys/pages/CardRows';
import { useErrorAlert } from '@/journeys/task/useErrorAlert';
import { SafeModeWarning } from '../central/SafeModeWarning';
import { useKeyCounts } from '../keys';
import type { PixDraft } from '../payment/draft';
import { pixFlow } from '../payment/flow';
import { KeyEntry } from '../payment/payee/KeyEntry';
import { pixProfile } from '../shared/profile';
import { PAYMENT_ORIGIN, SCREEN_NAMES } from '../shared/tables';
import { accountLacksPix, onShowInvalidAccountAlert, tellLoginEnded } from './closed';
import { furtherEntries, getCardList, onPressPixKnowMore, showMoreOptions } from './entries';
import { greet } from './greetings';
import { HubFrame } from './HubFrame';
import { getAgentDrawerInfo } from './operations';
import { PixTabContainer } from './PixTabContainer';
import { RecentFaces } from './RecentFaces';
import { onCodePasted, pastesKeys, processQRCode, processSolicitation } from './startPayment';

interface Params {
  /**
   * Makes a missing login acceptable and selects the reduced hub. An unsuitable account is still
   * refused.
   */
  safeMode?: boolean;
  /** A scanned code or the number of a charge, which is then paid immediately. */
  qrcode?: string;
  /**
   * Read only if there is no qrcode. A 0 or an empty string counts as absent.
   */
  idSolicitacao?: number | string;
}

interface Props extends ScreenProps<Params> {
  /** By default this depends on the type of account. */
  isInvalidAccount?: boolean;
}

/** Home of the Pix area. */
export default function PixInitial({ navigation, route: { params }, isInvalidAccount = accountLacksPix() }: Props) {
  // The initializer returns the function without calling it, because a render must not open
  // alerts. As state, the decision stays what it was on the first render, even if the login ends
  // while the hub is open.
  const [refusal] = useState(() => {
    // Comes before the account check, so a customer with both problems is told about the login.
    if (!params.safeMode && !KovUser.isUserLoggedIn()) return tellLoginEnded;
    return isInvalidAccount && !pixProfile().hub.isFirstForm ? onShowInvalidAccountAlert : undefined;
  });
  // The void drops the promise of the alert, since an effect may return nothing but a cleanup
  // function.
  useEffect(() => void refusal?.(), [refusal]);
  // Neither hub is mounted behind the alert, so their requests and greetings don't start.
  if (refusal) return <HubFrame />;
  return params.safeMode ? <SafeHub navigation={navigation} /> : <Hub navigation={navigation} {...params} />;
}

function Hub({ navigation, qrcode, idSolicitacao }: Params & { navigation: Navigation }) {
  // Kept here and not in the tab container, so that a refresh can return to the first tab.
  const [tab, setTab] = useState(0);
  const keyCounts = useKeyCounts();
  // Only companies hand out cash. If the bank can't tell, they are alerted once, not on each return.
  const { data: agent, error } = useAskedOnce(() => getAgentDrawerInfo({ pjLogado: true }), { enabled: KovUser.isPJ() });
  const onPayment = (draft: PixDraft) => pixFlow.begin(draft, navigation);

  useErrorAlert(error);

  // biome-ignore lint/correctness/useExhaustiveDependencies: what the hub was opened with is taken once
  useEffect(() => {
    // Set to false by the cleanup, so that greet, which may still be waiting, opens nothing after
    // the hub is gone.
    let isShown = true;
    // The hub can stay mounted below other screens, so the top route is checked as well. It is a
    // function because greet must ask again before each introduction.
    const isInFront = () => isShown && navigation.getState().routes.at(-1)?.name === SCREEN_NAMES.PIX_HOME;
    // A payment has priority over the greetings, which then wait for a visit without one. If both
    // a code and a charge number are given, the code wins.
    if (qrcode) void processQRCode(qrcode, PAYMENT_ORIGIN.READ_QRCODE, onPayment);
    else if (idSolicitacao) void processSolicitation(idSolicitacao, PAYMENT_ORIGIN.READ_QRCODE, onPayment);
    else void greet(navigation, isInFront);
    return () => {
      isShown = false;
    };
  }, []);

  function onRefreshPix() {
    setTab(0);
    return renewAnswers();
  }

  // Built again on each render, so the receiving card and the badge follow as soon as the key
  // counts or the agent's answer arrive.
  const cards = getCardList({ ...keyCounts, isCashAgent: isYes(agent?.indicadorAgenteSaque) });
  return (
    <HubFrame
      buttons={[
        {
          iconProps: { name: 'interface-question-mark' },
          accessibilityLabel: 'Saiba mais sobre o Pix',
          onPress: () => onPressPixKnowMore(navigation),
        },
        {
          iconProps: { name: 'navigation-show-more-vertical' },
          accessibilityLabel: 'Mais opções',
          onPress: () => void showMoreOptions(navigation),
        },
      ]}
      top={<EntryTiles onBrand entries={cards} navigation={navigation} />}
      isFixed={pixProfile().hub.isFirstForm && AccessibilityUtil.isScreenReaderEnabled()}
      onRefresh={onRefreshPix}
    >
      <PayeeEntries onPayment={onPayment} />
      <RecentFaces navigation={navigation} onPayment={onPayment} />
      <PixTabContainer navigation={navigation} indexSelected={tab} onChangeIndex={setTab} />
      <EntryList title="Mais no Pix" entries={furtherEntries} navigation={navigation} />
    </HubFrame>
  );
}

/** Shown in safe mode, while the bank's main systems are down. It makes no requests to them. */
function SafeHub({ navigation }: { navigation: Navigation }) {
  // The type requires isCashAgent, but it has no effect here: in safe mode getCardList returns
  // before it looks at receiving.
  const cards = getCardList({ safeMode: true, isCashAgent: false });
  return (
    <HubFrame top={<EntryTiles onBrand entries={cards} navigation={navigation} />}>
      <PayeeEntries safeMode onPayment={(draft) => pixFlow.begin({ ...draft, safeMode: true }, navigation)} />
      <SafeModeWarning />
    </HubFrame>
  );
}

/** Most customers come to pay somebody, so they can type or paste a key right here. */
function PayeeEntries({ safeMode, onPayment }: { safeMode?: boolean; onPayment(draft: PixDraft): void }) {
  // Serves both hubs. The flag reaches the key entry and the pasting from here, while SafeHub adds
  // it to the draft itself.
  return (
    <>
      <KeyEntry hasOwnButton safeMode={safeMode} onPayment={onPayment} />
      <CardRows>
        <NavigationLine
          prefixIconProps={{ name: 'ui-copy' }}
          label="Pix Copia e Cola"
          description={pastesKeys() ? 'Colar o código ou a chave' : 'Colar o código que você copiou'}
          onPress={() => void onCodePasted(onPayment, safeMode)}
        />
      </CardRows>
    </>
  );
}
