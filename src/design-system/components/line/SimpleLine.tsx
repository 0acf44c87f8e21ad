/*
 * Draws a line that mainly informs, with ContainerLine as the frame and LineBody as the content.
 */
import { ContainerLine, type ContainerLinePropsType } from './ContainerLine';
import { LineBody, type LineBodyProps } from './LineBody';

export interface LinePropsType extends Omit<ContainerLinePropsType, 'children'>, LineBodyProps {}

/** A line with a label and its value. */
export function SimpleLine(props: LinePropsType) {
  // A line without an icon counts as a fact, even if it has an image.
  return (
    <ContainerLine {...props}>
      <LineBody {...props} isFact={!props.prefixIconProps} />
    </ContainerLine>
  );
}
