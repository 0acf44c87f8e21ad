import type { ComponentProps } from 'react';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';

type Props = Omit<ComponentProps<typeof ScreenContainer>, 'scrollable' | `without${string}`>;

/** The frame of a screen whose content scrolls and has margins by itself: a list, tabs, a document. */
export const ListScreen = (props: Props) => (
  <ScreenContainer {...props} scrollable={false} withoutHorizontalPadding withoutVerticalPadding />
);
