import type { SectionList as PlatformList, SectionListProps } from 'react-native';
import { SectionList } from '@/design-system/list';
import { type Held, useElementRef } from '../held';

/** For long lists in sections. A section is `{ title, data, key }`. */
export function KovSectionList<T = any, S = any>({ onRef, ref, ...props }: SectionListProps<T, S> & Held<PlatformList<T, S>>) {
  return <SectionList ref={useElementRef({ onRef, ref })} {...props} />;
}
