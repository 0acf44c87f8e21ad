import { ContainerLine } from './ContainerLine';
import { LineBody } from './LineBody';
import type { LinePropsType } from './SimpleLine';

export interface NavigationLinePropsType extends LinePropsType {
  /** The arrow at the end. By default, every line that can be pressed has it. Set it to false for what opens nothing, such as "Copiar". */
  chevron?: boolean;
}

/** A line that opens something. */
export function NavigationLine({ chevron, ...props }: NavigationLinePropsType) {
  return (
    <ContainerLine {...props}>
      <LineBody {...props} chevron={chevron ?? props.onPress !== undefined} />
    </ContainerLine>
  );
}
