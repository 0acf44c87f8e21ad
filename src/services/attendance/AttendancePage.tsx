/*
 * Lays out a screen with its heading in a bar on top and an optional footer; closing from the bar
 * closes the whole bundle, not just this screen.
 */
import type { ReactNode } from 'react';
import { KovBundleNavigation } from '@/core/bundles';
import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';

interface Props {
  heading: string;
  footer?: ReactNode;
  children: ReactNode;
}

export const AttendancePage = ({ heading, footer, children }: Props) => (
  <ScreenContainer header={<NavbarHeader title={heading} onClose={() => KovBundleNavigation.closeBundle()} />} footer={footer}>
    {children}
  </ScreenContainer>
);
