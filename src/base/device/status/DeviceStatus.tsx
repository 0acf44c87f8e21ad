import { useEffect } from 'react';
import { ExtraInfo } from '@/base/shared/drawn/ExtraInfo';
import { AuthorizedBundleNavigation as gate, loadStatus } from '@/core/authorisation';
import { KovApplicationContext } from '@/core/bundles';
import type { ScreenProps } from '@/core/navigation';
import { onlyCurrent, useAnswer } from '@/core/query';
import { Card } from '@/design-system/components/card/Card';
import { openBottomSheet } from '@/design-system/components/overlay/openBottomSheet';
import { Button } from '@/design-system/components/press/Button';
import { LinkNavigation } from '@/design-system/components/press/LinkNavigation';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Title } from '@/design-system/components/text/Title';
import { Details } from '@/journeys/pages/Details';
import { Loaded } from '@/journeys/pages/Loaded';
import { KovNavigationHeader } from '@/ui-kit/header/KovNavigationHeader';
import { beginRelease } from '../release/beginRelease';
import { DeviceSecurityStatus, type DeviceStatusObject } from './DeviceSecurityStatus';
import { useQuarantine } from './quarantine';

const LIMITED_MOVEMENT = 'Movimentação limitada.';
const ALERT_DEVICE_WAITING_PERIOD = 'Alerta de dispositivo em carência.';
const KNOWN_MORE = 'Saiba mais';

async function readStatus() {
  await loadStatus();
  const device = await KovApplicationContext.getNicknameAndDeviceId().catch(() => undefined);
  const status = await new Promise<DeviceStatusObject>((resolve) => DeviceSecurityStatus.getDeviceStatusObject(resolve));
  return { ...status, nickname: device?.apelido };
}

/** Shows whether this device may move money, and lets the customer change that. */
export default function DeviceStatus({ navigation }: ScreenProps) {
  const query = onlyCurrent(useAnswer(readStatus));
  const { refetch, error, isFetching } = query;
  // Don't show the old status while loading: after a release or block it would be confusing.
  const data = isFetching ? undefined : query.data;
  // Reload when the customer returns from releasing or blocking the device.
  useEffect(() => navigation.addListener('focus', () => void refetch({ cancelRefetch: false })), [navigation, refetch]);

  return (
    <ScreenContainer
      header={<KovNavigationHeader title="Status deste dispositivo" navigation={navigation} />}
      footer={
        data &&
        (gate.isAuthorized() ? (
          <Button label="Bloquear este celular" kind="transparent" onPress={() => navigation.navigate('DeviceBlock')} />
        ) : (
          <Button label="Liberar este celular" onPress={() => beginRelease(navigation)} />
        ))
      }
    >
      <Loaded query={{ data, error, refetch }}>{(status) => <Status {...status} />}</Loaded>
    </ScreenContainer>
  );
}

const explanations: Record<string, string> = {
  AUTORIZADO: 'Você pode fazer todas as transações por este celular.',
  QUARENTENA: `${LIMITED_MOVEMENT} Este celular foi liberado há poucos dias.`,
  INICIALIZADO: 'Falta pouco: termine a liberação para fazer transações.',
  NAO_AUTORIZADO: 'Libere este celular para pagar, transferir e investir.',
};

function Status({ id, title, color, nickname }: DeviceStatusObject & { nickname?: string }) {
  const { isOn, details } = useQuarantine();
  return (
    <>
      <Card>
        <Title color={color}>{title}</Title>
        <ExtraInfo textContent={explanations[id] ?? explanations.NAO_AUTORIZADO} viewStyle={{ flexDirection: 'row' }} />
        {isOn && <LinkNavigation label={KNOWN_MORE} size="small" onPress={explainWaitingPeriod} />}
      </Card>
      <Details details={[...(nickname ? [{ label: 'Apelido', value: nickname }] : []), ...details]} />
    </>
  );
}

const explainWaitingPeriod = () =>
  openBottomSheet({
    title: ALERT_DEVICE_WAITING_PERIOD,
    paragraph:
      'Nos primeiros dias, cada celular liberado movimenta menos dinheiro. Assim há tempo de bloquear um celular que não é seu.',
  });
