import type { ReactNode } from 'react';
import { View } from 'react-native';
import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';

/** Without `onPress` it submits the screen's form. */
interface Action {
  label: string;
  onPress?(): void;
}

interface Props {
  title: string;
  /** The obvious next step, and another one. */
  next?: Action | false;
  other?: Action | false;
  onClose?(): void;
  children: ReactNode;
}

const press = ({ label, onPress }: Action) => (onPress ? { label, onPress } : { label, onPressFormBehavior: 'submit' as const });

/** The frame of the receiver's screens and of pay-or-receive. */
export const Page = ({ title, next, other, onClose, children }: Props) => (
  <ScreenContainer
    header={<NavbarHeader title={title} onClose={onClose} />}
    footer={
      (next || other) && (
        <View style={{ gap: 8 }}>
          {next && <Button {...press(next)} width="auto" />}
          {other && <Button {...press(other)} kind="secondary" width="auto" />}
        </View>
      )
    }
  >
    {children}
  </ScreenContainer>
);
