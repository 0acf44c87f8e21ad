/*
 * Lays out a title, optional content and numbered steps for a release that the customer completes
 * elsewhere. Nothing here notices the release by itself: the footer button calls finishRelease,
 * which asks the bank and then opens the result or shows a message. The screens that use it supply
 * only their texts and, if needed, the content above the steps.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import type { Navigation } from '@/core/navigation';
import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import { Card } from '@/design-system/components/card/Card';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Label } from '@/design-system/components/text/Label';
import { Paragraph } from '@/design-system/components/text/Paragraph';
import { Title } from '@/design-system/components/text/Title';
import { createStyles, useStyles } from '@/design-system/theme';
import { finishRelease } from './ending';

interface Props {
  navigation: Navigation;
  title: string;
  /**
   * Each text is also the React key of its row, so no two may be equal. Their order gives the
   * numbers: index 0 is shown as 1.
   */
  steps: string[];
  /** Above the steps. */
  children?: ReactNode;
}

/** Explains what the customer has to do elsewhere before this device is released. */
export function ReleaseSteps({ navigation, title, steps, children }: Props) {
  const styles = useStyles(ReleaseStepsStyles);
  // Until the bank has released the device, the customer stays here and can press again. The text
  // appears only if the status could be fetched.
  const check = () =>
    finishRelease(navigation, 'Ainda não recebemos a liberação deste celular. Confira os passos e tente de novo em instantes.');
  return (
    <ScreenContainer header={<NavbarHeader />} footer={<Button label="Já liberei" onPress={() => void check()} />}>
      <Title size="large">{title}</Title>
      {children}
      <Card>
        <View style={styles.steps}>
          {steps.map((step, index) => (
            <View key={step} style={styles.step}>
              <View style={styles.number}>
                <Label color={styles.numberColor}>{index + 1}</Label>
              </View>
              <Paragraph style={styles.text}>{step}</Paragraph>
            </View>
          ))}
        </View>
      </Card>
    </ScreenContainer>
  );
}

/**
 * The circle needs a radius of half its side, 14 for 28. numberColor is a plain colour for Label,
 * not a style. `flex: 1` makes a long step wrap beside its number.
 */
const ReleaseStepsStyles = createStyles((tokens) => ({
  steps: { gap: tokens.SizeSpaceRegular },
  step: { flexDirection: 'row', gap: tokens.SizeSpaceSemiregular },
  number: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 28,
    height: 28,
    borderRadius: 14,
    backgroundColor: tokens.ColorBackgroundHighlightSoft,
  },
  numberColor: tokens.ColorTextHighlight,
  text: { flex: 1 },
}));
