import type { ReactNode } from 'react';
import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import type { Values } from '@/design-system/form';
import { ScreenForm } from '@/journeys/asking/ScreenForm';

interface Props {
  title: string;
  /** What the button says. */
  action?: string;
  /** Without it there is no button: what the page needs hasn't come. */
  onSubmit?: false | ((values: Values) => unknown);
  onClose?(): void;
  children: ReactNode;
}

/** A step of a request: its fields, and the one button that goes on once they are right. */
export function FormPage({ title, action = 'Continuar', onSubmit, onClose, children }: Props) {
  return (
    <ScreenContainer
      header={<NavbarHeader title={title} onClose={onClose} />}
      footer={onSubmit ? <Button label={action} width="auto" debounceTime={500} onPressFormBehavior="submit" /> : undefined}
    >
      <ScreenForm onSubmit={(values) => onSubmit && void onSubmit(values)}>{children}</ScreenForm>
    </ScreenContainer>
  );
}
