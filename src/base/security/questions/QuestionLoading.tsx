/*
 * Puts a query's state on a screen with a navigation bar; its loaded content is null, so the
 * caller has to show the data.
 */
import type { ComponentProps } from 'react';
import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Loaded } from '@/journeys/pages/Loaded';

export const QuestionLoading = ({ query }: Pick<ComponentProps<typeof Loaded>, 'query'>) => (
  <ScreenContainer header={<NavbarHeader />}>
    <Loaded query={query}>{() => null}</Loaded>
  </ScreenContainer>
);
