/*
 * Puts a navigation bar, the content and a footer of buttons around a key screen. Unless the
 * caller passes its own header, closing runs `goBackToKeys`, which leaves all the key steps on top
 * of the stack at once.
 */
import type { ComponentProps, ReactNode } from 'react';
import type { Navigation } from '@/core/navigation';
import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { goBackToKeys } from '../navigation';

export type KeyButton = ComponentProps<typeof Button> & { label: string };

export interface KeyScreenFrame {
  navigation: Navigation;
  heading?: string;
  /** Replaces the header with the close button. */
  header?: ComponentProps<typeof NavbarHeader>;
  /** The first button is the main one. */
  buttons?: KeyButton[];
  children?: ReactNode;
}

/** The frame of the key screens. */
export function KeyScreen({ navigation, heading, header, buttons = [], children }: KeyScreenFrame) {
  // A title in `header` wins over `heading`, and a button's own `kind` wins over the one given by
  // its position. Labels serve as React keys, so they must differ within a screen.
  return (
    <ScreenContainer
      header={<NavbarHeader title={heading} {...(header ?? { onClose: () => goBackToKeys(navigation) })} />}
      footer={buttons.map((button, index) => (
        <Button key={button.label} kind={index === 0 ? 'primary' : 'transparent'} {...button} />
      ))}
    >
      {children}
    </ScreenContainer>
  );
}
