import type { ComponentProps } from 'react';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';

/** The frame of a screen that contains a list. The list scrolls and has margins by itself. */
export const ListScreen = (props: Pick<ComponentProps<typeof ScreenContainer>, 'header' | 'footer' | 'children'>) => (
  <ScreenContainer {...props} scrollable={false} withoutHorizontalPadding withoutVerticalPadding />
);
