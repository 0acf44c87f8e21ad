/*
 * Starts the registration by asking for the payment methods and collects them in the parameters
 * for the next screen. Nothing is sent to the bank here.
 */
import { useState } from 'react';
import type { ScreenProps } from '@/core/navigation';
import { KovUser } from '@/core/user';
import { Title } from '@/design-system/components/text/Title';
import { ScreenForm } from '@/journeys/asking/ScreenForm';
import { PAYMENT_TYPE } from '../../shared/codes';
import { Page } from '../shared/Page';
import { NEXT } from '../shared/words';
import { KindChoice } from './KindChoice';
import { isPix, type KindEntry } from './kinds';
import { type KindName, PAYMENT_TYPE_SUBTITLE, PAYMENT_TYPE_TITLE } from './names';
import type { PixKeyParams } from './pix-key';

/**
 * The order here is the order on the screen, and all three methods start out ticked.
 */
const offered = (['DEBITO', 'PIX', 'CARTAO'] satisfies KindName[]).map(
  (name): KindEntry => ({
    paymentKindCode: PAYMENT_TYPE[name],
    title: PAYMENT_TYPE_TITLE[name],
    subtitle: PAYMENT_TYPE_SUBTITLE[name],
    checked: true,
  }),
);

/** First step of the registration: the payment methods. */
export default function RegisterCovenant({ navigation }: ScreenProps) {
  const [kinds, setKinds] = useState(offered);

  function goOn() {
    // Unticked methods stay in the state, so they can be ticked again, but they don't travel on.
    const receiveTypeList = kinds.filter(({ checked }) => checked);
    const params: PixKeyParams = { receiveTypeList, clientName: KovUser.currentClient?.nickname };
    // A key is needed only if Pix is among the chosen methods; otherwise the selection is skipped.
    // The parameters contain no receiveSourceScreen, which makes the selection continue to the
    // confirmation instead of storing the key.
    navigation.navigate(receiveTypeList.some(isPix) ? 'CovenantPixKeySelection' : 'RegisterCovenantConfirmation', params);
  }

  return (
    <Page title="Cadastro no Kov Pay" next={{ label: NEXT }}>
      <Title>Como você quer receber?</Title>
      <ScreenForm onSubmit={goOn}>
        <KindChoice kinds={kinds} onChange={setKinds} />
      </ScreenForm>
    </Page>
  );
}
