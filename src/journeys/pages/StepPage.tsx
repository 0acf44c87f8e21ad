import type { ReactNode, Ref } from 'react';
import type { ScrollView } from 'react-native';
import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import type { NavbarButton } from '@/design-system/components/bar/right-buttons';
import { ProgressBar } from '@/design-system/components/feedback/ProgressBar';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Paragraph } from '@/design-system/components/text/Paragraph';
import { Title } from '@/design-system/components/text/Title';
import type { Amounts, Values } from '@/design-system/form';
import { ScreenForm } from '../asking/ScreenForm';
import { closeJourney } from '../flow/goHome';
import { StepLabel } from './StepLabel';

export interface StepPageProps {
  /** Title in the screen's header. */
  heading?: string;
  /** Progress of the journey, from 0 to 100. */
  progress?: number;
  /** "PASSO 1 DE 2 - VALOR DA RESTITUIÇÃO" */
  step?: string;
  /** The question that this screen asks. */
  title?: string;
  text?: string;
  /** Called before the cross closes the bundle. */
  onClose?(): void;
  /** Replaces closing the bundle. */
  leave?(): void;
  button?: NavbarButton;
  /** Makes all fields of the page one form, which is submitted by a button with `onPressFormBehavior="submit"`. */
  onSubmit?(values: Values, amounts: Amounts): void;
  /** Called with the errors by field name, for screens that also have to tell them in an alert. */
  onError?(errors: Record<string, string>): void;
  footer?: ReactNode;
  scrollRef?: Ref<ScrollView>;
  children?: ReactNode;
}

/** The frame for the steps of a journey that has its own bundle. */
export function StepPage({ heading, progress, step, title, text, onClose, ...rest }: StepPageProps) {
  function close() {
    onClose?.();
    (rest.leave ?? closeJourney)();
  }
  return (
    <ScreenContainer
      header={<NavbarHeader title={heading} rightIconButtons={rest.button} onClose={close} />}
      footer={rest.footer}
      scrollRef={rest.scrollRef}
    >
      {progress !== undefined && <ProgressBar half still value={progress} accessibilityLabel="Andamento" />}
      {step ? <StepLabel>{step}</StepLabel> : null}
      {title ? <Title size="large">{title}</Title> : null}
      {text ? <Paragraph soft>{text}</Paragraph> : null}
      {rest.onSubmit ? <ScreenForm {...rest} /> : rest.children}
    </ScreenContainer>
  );
}
