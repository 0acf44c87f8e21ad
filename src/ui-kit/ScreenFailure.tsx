/*
 * Fills the screen with a warning, a fixed title and a way out when a screen could not be opened.
 * Its props come from the `Kit` port, so the contract is changed there and not here.
 */
import type { ComponentProps } from 'react';
import { View } from 'react-native';
import type { Kit } from '@/core/ports';
import { NewsMark } from '@/design-system/components/icon/NewsMark';
import { Button } from '@/design-system/components/press/Button';
import { Paragraph } from '@/design-system/components/text/Paragraph';
import { Title } from '@/design-system/components/text/Title';
import { createStyles, useStyles } from '@/design-system/theme';

/**
 * Given `advice`, that text replaces the default sentence and the retry button disappears, so
 * `onTryAgain` can't be reached. The back button depends on `onBack` alone and can appear in both
 * cases.
 */
export function ScreenFailure({ advice, onTryAgain, onBack }: ComponentProps<Kit['ScreenFailure']>) {
  const styles = useStyles(ScreenFailureStyles);
  return (
    <View style={styles.page} accessibilityLiveRegion="assertive">
      <NewsMark name="ui-warning" />
      <Title style={styles.centred}>Esta tela não abriu</Title>
      <Paragraph soft style={styles.centred}>
        {advice ?? 'Tente de novo. Se ela não abrir, confira sua conexão.'}
      </Paragraph>
      {!advice && <Button label="Tentar de novo" onPress={onTryAgain} />}
      {onBack && <Button label="Voltar" kind="secondary" onPress={onBack} />}
    </View>
  );
}

/**
 * May stand below the component because it is read only at render time, when the module has
 * finished loading.
 */
const ScreenFailureStyles = createStyles((tokens) => ({
  page: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: tokens.SizeSpaceSemiregular,
    padding: tokens.SizeSpaceRegular,
    backgroundColor: tokens.ColorBackgroundDefault,
  },
  centred: { textAlign: 'center' },
}));
