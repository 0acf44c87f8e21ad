/*
 * Shows instructions until the route carries an identifier, then looks up the recipient, prepares
 * a draft paid from the customer's account and opens the payment at its summary. The draft is kept
 * as a flow, and both new screens get the same flow, so they work on one payment.
 */
import { useEffect, useState } from 'react';
import { KovNavigation, routeTo, type ScreenProps } from '@/core/navigation';
import { Illustration } from '@/design-system/components/icon/Illustration';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Message } from '@/journeys/pages/Message';
import { useSources } from '@/journeys/source';
import { run } from '@/journeys/task/run';
import { decide } from '../payment/draft';
import { pixFlow } from '../payment/flow';
import { consultIdentifier } from '../payment/payee/consultIdentifier';
import { prepare } from '../payment/value/prepare';
import { AccountOrigin, PAYMENT_ORIGIN, SCREEN_NAMES } from '../shared/tables';

/** The data that the phone has read from a payment terminal. */
type Props = ScreenProps<{ identificador?: string }>;

/** Pays at a terminal that the phone has touched. */
export default function PixNfc({ navigation, route: { params } }: Props) {
  const { identificador } = params;
  const [account] = useSources();
  // State keeps the object of the first render. A new object on each render would change the
  // effect's dependencies and start the lookup again.
  const [source] = useState({ ...account, kind: AccountOrigin.AVAILABLE });

  useEffect(() => {
    if (!identificador) return;
    const read = async () => prepare(decide(await consultIdentifier(identificador, PAYMENT_ORIGIN.NFC), { source }));
    void run(read).then((draft) => {
      if (!draft) return;
      const flow = pixFlow.keep(draft);
      const routes = [routeTo(SCREEN_NAMES.PIX_PAYMENT_VALUE, { flow }), routeTo(SCREEN_NAMES.PIX_PAYMENT_SUMMARY, { flow })];
      // Index 1 makes the summary the active screen and leaves the amount screen beneath it to go
      // back to.
      KovNavigation.reset(1, routes, navigation);
    });
  }, [identificador, source, navigation]);

  return (
    <ScreenContainer header="Pix por aproximação">
      <Illustration illustration="nfcReader" style={{ alignSelf: 'center' }} />
      <Message title="Aproxime o celular da maquininha" text="Peça para pagar com Pix e encoste a parte de trás do celular." />
    </ScreenContainer>
  );
}
