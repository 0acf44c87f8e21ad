import { useEffect, useState } from 'react';
import { AnalyticsCentral } from '@/core/analytics';
import { KovNavigation, routeTo, type ScreenProps } from '@/core/navigation';
import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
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
  const [source] = useState({ ...account, kind: AccountOrigin.AVAILABLE });

  useEffect(() => {
    if (!identificador) return;
    const read = async () => prepare(decide(await consultIdentifier(identificador, PAYMENT_ORIGIN.NFC), { source }));
    void run(read).then((draft) => {
      if (!draft) return;
      const { PIX_PAYMENT_VALUE: value, PIX_PAYMENT_SUMMARY: summary } = SCREEN_NAMES;
      const flow = pixFlow.keep(draft);
      KovNavigation.reset(1, [routeTo(value, { flow }), routeTo(summary, { flow })], navigation);
      AnalyticsCentral.getInstance().sendFirebaseEvent(summary);
    });
  }, [identificador, source, navigation]);

  return (
    <ScreenContainer header={<NavbarHeader title="Pix por aproximação" />}>
      <Illustration illustration="nfcReader" style={{ alignSelf: 'center' }} />
      <Message title="Aproxime o celular da maquininha" text="Peça para pagar com Pix e encoste a parte de trás do celular." />
    </ScreenContainer>
  );
}
