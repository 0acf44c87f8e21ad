/*
 * Shows one question in two forms, enabling or disabling, and maps both buttons and the back
 * action onto three steps from `offer`: save, decline or leave. Saving moves on only after a
 * success, so that the customer can try again.
 */
import { useState } from 'react';
import { View } from 'react-native';
import type { ScreenProps } from '@/core/navigation';
import { Icon } from '@/design-system/components/icon/Icon';
import { Title } from '@/design-system/components/text/Title';
import { createStyles, useStyles } from '@/design-system/theme';
import { useBack } from '@/journeys/flow/useBack';
import { BrandButton } from '../screen/BrandButton';
import { BrandScreen } from '../screen/BrandScreen';
import { BiometryManager } from './BiometryManager';
import { hasBiometry } from './hasBiometry';
import { accountOf, decline, leave, type OfferParams, saveBiometry } from './offer';

/** Offers to enable biometric login, or to disable it. */
export default function TouchIdAuthorization({ navigation, route: { params } }: ScreenProps<OfferParams>) {
  const styles = useStyles(OfferStyles);
  // Decided once, on opening, so the labels and the meaning of the buttons don't flip while a
  // choice is being carried out. An explicit `biometryEnable`, even false, wins over the stored
  // state.
  const [isOn] = useState(() => {
    const account = accountOf(params);
    return params.biometryEnable ?? (account !== undefined && hasBiometry(account));
  });
  const goOn = () => leave(params, navigation);
  // A false result keeps the screen open.
  const save = async () => (await saveBiometry(params)) && goOn();
  const clear = () => decline(params, navigation);
  // Going back equals the second button. With biometric login on, it just leaves; with it off, it
  // counts as declining, which also withdraws a credential and calls the callbacks for that.
  const keep = isOn ? goOn : clear;
  useBack(keep);

  return (
    <BrandScreen
      footer={
        <View style={styles.buttons}>
          <BrandButton kind="primary" label={isOn ? 'DESABILITAR' : 'SIM'} onPress={isOn ? clear : save} />
          <BrandButton label={isOn ? 'MANTER HABILITADO' : 'AGORA NÃO'} onPress={keep} />
        </View>
      }
    >
      <View style={styles.content}>
        <Icon name={BiometryManager.getBiometryImageName()} size="display" color={styles.iconColor} />
        <Title size="large" color="white" style={styles.title}>
          {`${isOn ? 'Desabilitar' : 'Habilitar'} ${BiometryManager.getBiometryLabel()} para entrar?`}
        </Title>
      </View>
    </BrandScreen>
  );
}

const OfferStyles = createStyles((tokens) => ({
  content: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 24 },
  title: { textAlign: 'center' },
  iconColor: tokens.ColorBackgroundEmphasisDefault,
  buttons: { gap: 8 },
}));
