import type { ComponentProps } from 'react';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';

/** The frame of a screen whose list scrolls by itself and brings its margins along. */
export const ListScreen = (props: ComponentProps<typeof ScreenContainer>) => (
  <ScreenContainer scrollable={false} withoutHorizontalPadding withoutVerticalPadding {...props} />
);
