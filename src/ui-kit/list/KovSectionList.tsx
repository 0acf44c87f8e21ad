import { SectionList, type SectionListProps } from 'react-native';
import { type Held, useElementRef } from '../held';

/** A long list in sections, each {`title`, `data`, `key`}. */
export function KovSectionList<T = any, S = any>({ onRef, ref, ...props }: SectionListProps<T, S> & Held<SectionList<T, S>>) {
  return <SectionList ref={useElementRef({ onRef, ref })} {...props} />;
}
