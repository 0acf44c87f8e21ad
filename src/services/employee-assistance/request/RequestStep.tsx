import type { ReactNode } from 'react';
import type { Navigation } from '@/core/navigation';
import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Paragraph } from '@/design-system/components/text/Paragraph';
import { Title } from '@/design-system/components/text/Title';
import type { Values } from '@/design-system/form';
import { useTokens } from '@/design-system/theme';
import { ScreenForm } from '@/journeys/asking/ScreenForm';
import { type AssistanceDraft, ruledBy } from '../flow';

interface Props {
  navigation: Navigation;
  draft: AssistanceDraft;
  title: string;
  text?: string;
  /** Of the button that goes on. */
  label?: string;
  disabled?: boolean;
  /** Gets the fields once all are right. */
  onNext(values: Values): void;
  children?: ReactNode;
}

/** One question of a request. The cross leads back to the requests. */
export function RequestStep({ navigation, draft, title, text, label = 'Continuar', disabled, onNext, children }: Props) {
  const { ColorTextSoft } = useTokens();
  return (
    <ScreenContainer
      header={<NavbarHeader title={ruledBy(draft).name} onClose={() => navigation.popToTop()} />}
      footer={<Button label={label} width="auto" disabled={disabled} onPressFormBehavior="submit" />}
    >
      <Title>{title}</Title>
      {text ? <Paragraph color={ColorTextSoft}>{text}</Paragraph> : null}
      <ScreenForm onSubmit={onNext}>{children}</ScreenForm>
    </ScreenContainer>
  );
}
