import type { ReactNode } from 'react';
import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import type { Amounts, Values } from '@/design-system/form';
import { ScreenForm } from '@/journeys/asking/ScreenForm';

interface Props {
  title: string;
  /** The button's label. */
  action?: string;
  /** While the page's data is missing, pass nothing or false to hide the button. */
  onSubmit?: false | ((values: Values, amounts: Amounts) => unknown);
  onClose?(): void;
  children: ReactNode;
}

/** One step of a request, with its fields and a button to continue. */
export function FormPage({ title, action = 'Continuar', onSubmit, onClose, children }: Props) {
  return (
    <ScreenContainer
      header={<NavbarHeader title={title} onClose={onClose} />}
      footer={onSubmit ? <Button label={action} debounceTime={500} onPressFormBehavior="submit" /> : undefined}
    >
      <ScreenForm onSubmit={(...entered) => onSubmit && void onSubmit(...entered)}>{children}</ScreenForm>
    </ScreenContainer>
  );
}
