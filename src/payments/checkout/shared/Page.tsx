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
  children: ReactNode;
}

const press = ({ label, onPress }: Action) => (onPress ? { label, onPress } : { label, onPressFormBehavior: 'submit' as const });

/** The frame of the receiver's screens. */
export const Page = ({ title, next, other, children }: Props) => (
  <ScreenContainer
    header={<NavbarHeader title={title} />}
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
