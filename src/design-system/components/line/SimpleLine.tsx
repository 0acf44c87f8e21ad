import { ContainerLine, type ContainerLinePropsType } from './ContainerLine';
import { LineBody, type LineBodyProps } from './LineBody';

export interface LinePropsType extends Omit<ContainerLinePropsType, 'children'>, LineBodyProps {}

/** A label and its value. */
export function SimpleLine(props: LinePropsType) {
  return (
    <ContainerLine {...props}>
      <LineBody {...props} isFact={!props.prefixIconProps} />
    </ContainerLine>
  );
}
