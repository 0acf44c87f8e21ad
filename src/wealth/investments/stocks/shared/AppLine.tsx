/*
 * Offers a line that asks to open the investments app, where the customer can trade.
 */
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { askToOpenInvestmentsApp } from '../../partners/exits';

export const AppLine = () => (
  <NavigationLine
    label="Negociar no app de investimentos"
    prefixIconProps={{ name: 'expand' }}
    onPress={() => void askToOpenInvestmentsApp()}
  />
);
