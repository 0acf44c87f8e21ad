/*
 * Lays out the fee package screens, with a header whose close button calls `closeBundle`, optional
 * title and text, the content and an optional footer.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { KovBundleNavigation } from '@/core/bundles';
import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Paragraph } from '@/design-system/components/text/Paragraph';
import { Title } from '@/design-system/components/text/Title';
import { ownKind } from './kinds';

interface Props {
  header?: string;
  title?: string;
  text?: string;
  footer?: ReactNode;
  children?: ReactNode;
}

/**
 * The default header is worked out on each render that has none, not once when the module loads,
 * so it follows what `ownKind` returns at that time.
 */
export const PackagePage = ({ header = ownKind().title, title, text, footer, children }: Props) => (
  <ScreenContainer
    header={<NavbarHeader title={header} onClose={() => KovBundleNavigation.closeBundle()} />}
    footer={footer && <View style={{ gap: 12 }}>{footer}</View>}
  >
    {title && <Title>{title}</Title>}
    {text && <Paragraph>{text}</Paragraph>}
    {children}
  </ScreenContainer>
);
