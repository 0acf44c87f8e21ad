import type { IconPropsType } from '../icon/Icon';
import { ContainerLine, type ContainerLinePropsType } from './ContainerLine';
import { LineBody } from './LineBody';
import type { LineValue } from './line-value';

export interface LinePropsType extends Omit<ContainerLinePropsType, 'children'> {
  label?: string;
  description?: string;
  value?: LineValue;
  prefixIconProps?: IconPropsType | null;
}

export function SimpleLine({ label, description, value, prefixIconProps, ...props }: LinePropsType) {
  return (
    <ContainerLine {...props}>
      <LineBody label={label} description={description} value={value} prefixIconProps={prefixIconProps} />
    </ContainerLine>
  );
}
