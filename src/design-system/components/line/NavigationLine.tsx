import { useTokens } from '../../theme';
import { Icon } from '../icon/Icon';
import { ContainerLine } from './ContainerLine';
import { LineBody } from './LineBody';
import type { LinePropsType } from './SimpleLine';

export interface NavigationLinePropsType extends LinePropsType {
  chevron?: boolean;
}

/** A line that leads somewhere. */
export function NavigationLine({ chevron, ...props }: NavigationLinePropsType) {
  const { ColorTextSoft } = useTokens();
  return (
    <ContainerLine {...props}>
      <LineBody {...props} suffix={chevron && <Icon name="ui-chevron-small-right" color={ColorTextSoft} />} />
    </ContainerLine>
  );
}
