import type { Navigation } from '@/core/navigation';
import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import type { PixDraft } from '../payment/draft';
import { pixFlow } from '../payment/flow';
import { type PaymentParameters, parametersOf } from '../payment/value/parameters';
import { PayeeTabs } from './PayeeTabs';

interface Props {
  navigation: Navigation;
  route: {
    params?: {
      safeMode?: boolean;
      /** Of another way to pay, which only borrows the choice of a payee. */
      onPaymentAlternativeMethod?(payee: PaymentParameters & { identificadorBacen?: string }): void;
    };
  };
}

/** Where a payment to somebody begins. */
export default function PixPaymentCentral({ navigation, route: { params = {} } }: Props) {
  const { safeMode, onPaymentAlternativeMethod } = params;

  function goOn(draft: PixDraft) {
    const payee = { ...parametersOf(draft), identificadorBacen: draft.payee.key };
    if (onPaymentAlternativeMethod) onPaymentAlternativeMethod(payee);
    else pixFlow.begin(draft, navigation);
  }

  return (
    <ScreenContainer
      scrollable={false}
      withoutHorizontalPadding
      withoutVerticalPadding
      header={<NavbarHeader title="Transferir" />}
    >
      <PayeeTabs navigation={navigation} safeMode={safeMode} onPayment={goOn} />
    </ScreenContainer>
  );
}
