import { View } from 'react-native';
import { BrandMark } from '@/design-system/components/icon/BrandMark';
import { Caption } from '@/design-system/components/text/Caption';
import { Title } from '@/design-system/components/text/Title';
import type { LoginEnding } from '../flow/ending';
import { openNewAccount, openScreen } from '../flow/other-screens';
import { BrandButton } from './BrandButton';
import { HelpButton } from './HelpButton';

/** Options for people who have no account on this phone. */
export function LoginLanding({ ending }: { ending?: LoginEnding }) {
  return (
    <>
      <Greeting />
      {/* At the bottom, where a thumb reaches them. */}
      <View style={{ gap: 8, marginTop: 'auto' }}>
        <BrandButton
          label="ACESSAR SUA CONTA"
          kind={ending?.safeMode ? 'primary' : 'transparent'}
          onPress={() => openNewAccount(ending)}
        />
        {ending?.safeMode ? (
          <>
            <BrandButton label="QUERO SER CLIENTE*" disabled />
            <Caption color="white">*Opção ficará disponível em instantes.</Caption>
          </>
        ) : (
          <BrandButton label="QUERO SER CLIENTE" kind="primary" onPress={() => openScreen('NewAccountChooseType')} />
        )}
        {!ending?.safeMode && <BrandButton label="Acessar meu cartão" onPress={() => openScreen('CardEntry')} />}
        <HelpButton />
      </View>
    </>
  );
}

export const Greeting = () => (
  <>
    <BrandMark />
    <Title
      starts
      size="display"
      color="white"
      style={{ marginTop: 28, marginBottom: 24 }}
      accessibilityLabel="Que bom você por aqui!"
    >
      {'Que bom\nvocê por aqui!'}
    </Title>
  </>
);
