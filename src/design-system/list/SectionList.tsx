/*
 * Wraps the platform's sectioned list with `withStillRows`; the cast restores the item and section
 * types lost there.
 */
import type { ReactElement, Ref } from 'react';
import { SectionList as PlatformList, type SectionListProps } from 'react-native';
import { withStillRows } from './withStillRows';

export const SectionList = withStillRows(PlatformList) as <T, S>(
  props: SectionListProps<T, S> & { ref?: Ref<PlatformList<T, S>> },
) => ReactElement;
