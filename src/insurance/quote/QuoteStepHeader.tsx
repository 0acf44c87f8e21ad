/*
 * Draws the top of a quote step: progress bar, step label, title and subtitle, each only if it is
 * given.
 */
import { View } from 'react-native';
import { ProgressBar } from '@/design-system/components/feedback/ProgressBar';
import { Paragraph } from '@/design-system/components/text/Paragraph';
import { Title } from '@/design-system/components/text/Title';
import { useTokens } from '@/design-system/theme';
import { StepLabel } from '@/journeys/pages/StepLabel';

interface Props {
  overtitle?: string;
  title?: string;
  subtitle?: string;
  /** In per cent. */
  progressBarValue?: number;
}

/**
 * The bar is checked against `undefined`, so a progress of 0 still shows it. The step label also
 * names the bar for screen readers.
 */
export function QuoteStepHeader({ overtitle, title, subtitle, progressBarValue }: Props) {
  const { ColorTextSoft, SizeSpaceSmall } = useTokens();
  return (
    <View style={{ gap: SizeSpaceSmall }}>
      {progressBarValue !== undefined && <ProgressBar half still value={progressBarValue} accessibilityLabel={overtitle} />}
      {overtitle && <StepLabel>{overtitle}</StepLabel>}
      {title && <Title>{title}</Title>}
      {subtitle && <Paragraph color={ColorTextSoft}>{subtitle}</Paragraph>}
    </View>
  );
}
