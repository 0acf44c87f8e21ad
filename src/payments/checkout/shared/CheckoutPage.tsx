import type { ReactNode } from 'react';
import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { TrackedButton } from './TrackedButton';

/** Without `onPress`, the button submits the screen's form. */
interface Action {
  label: string;
  disabled?: boolean;
  onPress?(): void;
}

interface Props {
  title: string;
  /** The main button and an alternative. */
  next?: Action | false;
  other?: Action | false;
  onClose?(): void;
  children: ReactNode;
}

const buttonOf = (action: Action) => (action.onPress ? action : { ...action, onPressFormBehavior: 'submit' as const });

/** The frame for the recipient's screens and for "pagar ou receber". */
export const CheckoutPage = ({ title, next, other, onClose, children }: Props) => (
  <ScreenContainer
    header={<NavbarHeader title={title} onClose={onClose} />}
    footer={
      (next || other) && (
        <>
          {next && <TrackedButton {...buttonOf(next)} />}
          {other && <TrackedButton {...buttonOf(other)} kind="secondary" />}
        </>
      )
    }
  >
    {children}
  </ScreenContainer>
);
