import { ContainerLine } from './ContainerLine';
import { LineBody } from './LineBody';
import type { LinePropsType } from './SimpleLine';

export interface NavigationLinePropsType extends LinePropsType {
  chevron?: boolean;
}

/** A line that opens something. */
export function NavigationLine({ chevron, ...props }: NavigationLinePropsType) {
  return (
    <ContainerLine {...props}>
      <LineBody {...props} chevron={chevron} />
    </ContainerLine>
  );
}
