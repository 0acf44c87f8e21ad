/*
 * Draws a coloured label in a press area that has the role of a link and calls `onPress`.
 */
import { PressArea } from '../../press/PressArea';
import { Label } from '../text/Label';
export interface LinkNavigationPropsType {
  label: string;
  onPress?(): void;
  accessibilityContext?: string;
}
export const LinkNavigation = ({ label, onPress }: LinkNavigationPropsType) => (
  <PressArea accessibilityRole="link" onPress={onPress}>
    <Label color="#0E6B78">{label}</Label>
  </PressArea>
);
