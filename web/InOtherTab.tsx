/*
 * Draws one full page: a title, an explanation and a button. It keeps no state of its own:
 * `hasLeft` picks one of two pairs of texts, and the button only calls `onUseHere`, so the caller
 * does the taking over. `whenOnlyTab` renders it into the app's root before the app has started,
 * so it has to bring its own `KovTheme`.
 */
import { View } from 'react-native';
import { BrandButton } from '@/base/login/screen/BrandButton';
import { BrandScreen } from '@/base/login/screen/BrandScreen';
import { BrandMark } from '@/design-system/components/icon/BrandMark';
import { Caption } from '@/design-system/components/text/Caption';
import { Title } from '@/design-system/components/text/Title';
import { KovTheme } from '@/ui-kit/theme';

interface Props {
  /** The customer has used the app in this tab before the other one. */
  hasLeft: boolean;
  /**
   * `whenOnlyTab` steals the lock here and then starts the app in the same root, which replaces
   * this page.
   */
  onUseHere(): void;
}

/** Shown in place of the app while it runs in another tab. */
export const InOtherTab = ({ hasLeft, onUseHere }: Props) => (
  <KovTheme>
    <BrandScreen>
      <BrandMark />
      <Title size="large" color="white" style={{ marginTop: 28 }}>
        {hasLeft ? 'O Kov foi aberto em outra aba' : 'O Kov já está aberto em outra aba'}
      </Title>
      <Caption color="white" style={{ marginTop: 8 }}>
        {hasLeft
          ? 'Por isso, seu acesso terminou aqui. Se você tinha acabado de confirmar uma operação, veja no extrato se ela foi feita.'
          : 'Ele funciona em uma aba de cada vez. Se você continuar nesta, sai da conta na outra, e o que não terminou lá se perde.'}
      </Caption>
      <View style={{ marginTop: 24 }}>
        <BrandButton label="Usar nesta aba" kind="primary" onPress={onUseHere} />
      </View>
    </BrandScreen>
  </KovTheme>
);
