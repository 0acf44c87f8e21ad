/*
 * Draws a line with an optional icon button at its end. ContainerLine gets the props for frame and
 * press, and LineBody gets the same ones for the content.
 */
import { IconButton, type IconButtonPropsType } from '../press/IconButton';
import { ContainerLine } from './ContainerLine';
import { LineBody } from './LineBody';
import type { LinePropsType } from './SimpleLine';

export interface ActionLinePropsType extends LinePropsType {
  /**
   * Without it there is no suffix, so LineBody adds neither the view nor its margin.
   */
  suffixIconButtonProps?: IconButtonPropsType;
}

export function ActionLine({ suffixIconButtonProps, ...props }: ActionLinePropsType) {
  return (
    <ContainerLine {...props}>
      <LineBody {...props} suffix={suffixIconButtonProps && <IconButton {...suffixIconButtonProps} />} />
    </ContainerLine>
  );
}
