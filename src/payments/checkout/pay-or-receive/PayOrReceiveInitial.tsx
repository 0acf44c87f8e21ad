import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import type { AccountRecord, ClientRecord } from '@/core/accounts';
import { missingNeed } from '@/core/bundles';
import type { Navigation, ScreenName, ScreenProps } from '@/core/navigation';
import { PreferencesPersistenceAS } from '@/core/storage';
import { customerKey, customerNumber, KovUser } from '@/core/user';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { goHome } from '@/journeys/flow/goHome';
import { useBack } from '@/journeys/flow/useBack';
import { CardRows } from '@/journeys/pages/CardRows';
import { TutorialScreen } from '@/journeys/pages/TutorialScreen';
import { CheckoutPage } from '../shared/CheckoutPage';
import { beginRequest, openRequests } from './asking/entry';
import { TITLE } from './requests/request';

/** The customer selected at the login. */
type Props = ScreenProps<{
  selectedClient?: ClientRecord;
  selectedAccount?: AccountRecord;
  onCloseTutorial?(): void;
  /** Part of the agreed parameters. It changes nothing here. */
  presentModal?: boolean;
}>;

const pages = [
  {
    illustration: 'money',
    text: 'Peça dinheiro sem complicação',
    description: 'Diga o valor e o motivo. Você ganha um link e um QR Code.',
  },
  {
    illustration: 'card',
    text: 'Quem paga escolhe como',
    description: 'À vista, parcelado, com cartão de crédito ou por boleto.',
  },
  {
    illustration: 'phone',
    text: 'Acompanhe quem já pagou',
    description: 'O dinheiro cai na sua conta, e cada pagamento aparece na solicitação.',
  },
];

export default function PayOrReceiveInitial({ navigation, route: { params } }: Props) {
  const [client] = useState(KovUser.currentClient ?? params.selectedClient);
  const mci = customerNumber(client);
  const [shouldRenderTutorial, setTutorial] = useState<boolean>();
  useEffect(() => {
    PreferencesPersistenceAS.shouldPayOrReceiveTutorialAppear(mci).then(setTutorial, () => setTutorial(false));
  }, [mci]);

  function closeTutorial() {
    setTutorial(false);
    // If this can't be stored, the tutorial merely appears again.
    PreferencesPersistenceAS.setShouldPayOrReceiveTutorialAppear(false, mci).catch(() => {});
    params.onCloseTutorial?.();
  }

  if (shouldRenderTutorial === undefined) return <CheckoutPage title={TITLE}>{null}</CheckoutPage>;
  if (!shouldRenderTutorial) return <Ways navigation={navigation} shown={params.selectedAccount} />;
  return (
    <TutorialScreen
      pages={pages}
      end={{ label: 'Começar', onPress: closeTutorial }}
      onClose={closeTutorial}
      onLeave={navigation.goBack}
    />
  );
}

function Ways({ navigation, shown }: { navigation: Navigation; shown?: AccountRecord }) {
  // Redraw when the customer returns, because a login in between changes the options.
  useIsFocused();
  // If somebody has logged in meanwhile, going back must not lead to the login or to another customer's home.
  const [cameAs] = useState(() => customerKey());
  useBack(() => (customerKey() === cameAs ? navigation.goBack() : goHome()));

  // Before a login, it depends on the account that was chosen there.
  const canUse = (target: ScreenName) => !missingNeed({ target }, KovUser.account ?? shown);
  const way = (label: string, description: string, name: string, onPress: () => void) => (
    <NavigationLine label={label} description={description} prefixIconProps={{ name }} onPress={onPress} />
  );
  return (
    <CheckoutPage title={TITLE}>
      {canUse('PayOrReceiveReceiving') && (
        <CardRows title="Receber">
          {way('Nova solicitação', 'Peça um valor por link ou QR Code', 'bank-note', () => beginRequest(navigation))}
          {way('Minhas solicitações', 'Veja quem já pagou', 'pagar-receber', () => void openRequests(navigation, shown))}
        </CardRows>
      )}
      {canUse('PayOrReceiveCheckout') && (
        <CardRows title="Pagar">
          {way('Ler QR Code', 'Aponte a câmera para a solicitação', 'qr-code', () => navigation.navigate('PayOrReceiveScanner'))}
          {way('Colar link', 'Use o link que você recebeu', 'ui-link', () => navigation.navigate('PayOrReceiveLink'))}
        </CardRows>
      )}
    </CheckoutPage>
  );
}
