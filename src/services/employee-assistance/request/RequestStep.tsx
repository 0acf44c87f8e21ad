import type { ReactNode } from 'react';
import type { Navigation } from '@/core/navigation';
import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Paragraph } from '@/design-system/components/text/Paragraph';
import { Title } from '@/design-system/components/text/Title';
import type { Amounts, Values } from '@/design-system/form';
import { ScreenForm } from '@/journeys/asking/ScreenForm';
import { type AssistanceDraft, ruledBy } from '../flow';

interface Props {
  navigation: Navigation;
  draft: AssistanceDraft;
  title: string;
  text?: string;
  /** The label of the button to continue. */
  label?: string;
  disabled?: boolean;
  /** Called with the values once all fields are valid. */
  onNext(values: Values, amounts: Amounts): void;
  children?: ReactNode;
}

/** A step with one question. The close button returns to the list of requests. */
export function RequestStep({ navigation, draft, title, text, label = 'Continuar', disabled, onNext, children }: Props) {
  return (
    <ScreenContainer
      header={<NavbarHeader title={ruledBy(draft).name} onClose={() => navigation.popToTop()} />}
      footer={<Button label={label} disabled={disabled} onPressFormBehavior="submit" />}
    >
      <Title>{title}</Title>
      {text ? <Paragraph soft>{text}</Paragraph> : null}
      <ScreenForm onSubmit={onNext}>{children}</ScreenForm>
    </ScreenContainer>
  );
}
