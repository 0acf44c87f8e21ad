import type { ComponentProps } from 'react';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';

/** The frame of a screen whose list scrolls by itself and brings its own margins. */
export const ListScreen = (props: Pick<ComponentProps<typeof ScreenContainer>, 'header' | 'footer' | 'children'>) => (
  <ScreenContainer {...props} scrollable={false} withoutHorizontalPadding withoutVerticalPadding />
);
