import { type Navigation, NavigationTypes } from '@/core/navigation';
import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { EntryList } from '@/journeys/entries';
import type { PixDraft } from '../payment/draft';
import { pixFlow } from '../payment/flow';
import { KeyEntry } from '../payment/payee/KeyEntry';
import { RecentPayees } from '../payment/payee/known/RecentPayees';

interface Props {
  navigation: Navigation;
  route: { params?: { safeMode?: boolean } };
}

/** The home of the area. Most come to pay somebody, so that begins right here. */
export default function PixInitial({ navigation, route: { params = {} } }: Props) {
  const { safeMode } = params;
  const onPayment = (draft: PixDraft) => pixFlow.begin(draft, navigation);
  return (
    <ScreenContainer
      header={<NavbarHeader title="Pix" />}
      footer={<Button label="AVANÇAR" width="auto" onPressFormBehavior="submit" />}
    >
      <KeyEntry autoFocus safeMode={safeMode} onPayment={onPayment} />
      <EntryList entries={waysFor(safeMode)} navigation={navigation} />
      {!safeMode && <RecentPayees navigation={navigation} params={params} onPayment={onPayment} goToKey={() => {}} />}
    </ScreenContainer>
  );
}

const waysFor = (safeMode?: boolean) => {
  const screen = (target: string) => ({ type: NavigationTypes.SCREEN, target, params: { safeMode } });
  return [
    { id: 'code', label: 'Ler QR Code', iconName: 'qr-code-reader', target: screen('PixReadQRCode') },
    {
      id: 'others',
      label: 'Outras formas de pagar',
      description: safeMode ? 'Agência e conta' : 'Agência e conta, favoritos e contatos',
      iconName: 'data-transfer',
      target: screen('PixPaymentCentral'),
    },
  ];
};
