import type { ReactNode, Ref } from 'react';
import { type ScrollView, View } from 'react-native';
import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import { ProgressBar } from '@/design-system/components/feedback/ProgressBar';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Paragraph } from '@/design-system/components/text/Paragraph';
import { Title } from '@/design-system/components/text/Title';
import type { Values } from '@/design-system/form';
import { useTokens } from '@/design-system/theme';
import { ask } from '@/journeys/asking/ask';
import { ScreenForm } from '@/journeys/asking/ScreenForm';
import { StepLabel } from '@/journeys/pages/StepLabel';
import type { Quote, QuoteDraft } from './quote';

interface Props<Draft extends QuoteDraft> {
  quote: Quote<Draft>;
  /** The title in the header, for screens that aren't in the list of steps. */
  heading?: string;
  title?: string;
  subtitle?: string;
  /** In per cent, for steps without a number. */
  progress?: number;
  /** The button to continue. Without `onPress`, or with `onSubmit`, it submits the form. */
  next?: false | { label?: string; disabled?: boolean; onPress?(): void };
  /** Shown above the button and always visible, for example a total. */
  aboveNext?: ReactNode;
  /** Called with the values by field name if all of them are valid. */
  onSubmit?(values: Values): void;
  /** Called with the errors by field name, for screens that also have to tell them in an alert. */
  onError?(errors: Record<string, string>): void;
  /** Nothing gets lost when the customer leaves, so don't ask. */
  leavesAtOnce?: boolean;
  scrollRef?: Ref<ScrollView>;
  children: ReactNode;
}

/** Layout of all steps, with the progress and the buttons to leave and to continue. */
export function QuoteScreen<Draft extends QuoteDraft>({
  quote,
  heading,
  title,
  subtitle,
  progress,
  next,
  aboveNext,
  leavesAtOnce,
  scrollRef,
  ...form
}: Props<Draft>) {
  const { product, step } = quote;
  const count = Math.max(...product.steps.map(({ number = 0 }) => number));
  const submits = form.onSubmit || (next && !next.onPress);
  const leave = async () => (leavesAtOnce || (await (product.askToLeave ?? askToLeave)())) && quote.close();
  return (
    <ScreenContainer
      scrollRef={scrollRef}
      header={<NavbarHeader title={heading ?? step?.heading ?? product.title} onClose={leave} closeLabel={product.closeLabel} />}
      footer={
        next && (
          <>
            {aboveNext}
            <Button label="AVANÇAR" debounceTime={500} onPressFormBehavior={submits ? 'submit' : undefined} {...next} />
          </>
        )
      }
    >
      {title && (
        <QuoteStepHeader
          overtitle={step?.overtitle ?? (step?.number ? `Passo ${step.number} de ${count}` : undefined)}
          progressBarValue={step?.progress ?? (step?.number ? (step.number * 100) / count : progress)}
          title={title}
          subtitle={subtitle}
        />
      )}
      {form.onSubmit ? <ScreenForm {...form} /> : form.children}
    </ScreenContainer>
  );
}

export const askToLeave = () =>
  ask({
    title: 'Quer sair da cotação?',
    text: 'Nada foi contratado, e o que você preencheu não fica guardado.',
    yes: 'Sair da cotação',
    no: 'Continuar aqui',
  });

interface HeaderProps {
  overtitle?: string;
  title?: string;
  subtitle?: string;
  /** In per cent. */
  progressBarValue?: number;
}

export function QuoteStepHeader({ overtitle, title, subtitle, progressBarValue }: HeaderProps) {
  const { SizeSpaceSmall } = useTokens();
  return (
    <View style={{ gap: SizeSpaceSmall }}>
      {progressBarValue !== undefined && <ProgressBar half still value={progressBarValue} accessibilityLabel={overtitle} />}
      {overtitle && <StepLabel>{overtitle}</StepLabel>}
      {title && <Title>{title}</Title>}
      {subtitle && <Paragraph soft>{subtitle}</Paragraph>}
    </View>
  );
}
