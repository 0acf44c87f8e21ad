/*
 * Draws spending by category as bars, or a short text if the answer has no categories.
 */
import { WidgetContent } from '@/journeys/widget';
import { SpendingBars } from '../spending/SpendingBars';
import { NO_SPENDING, useSpending } from '../spending/spending';
import { Nothing, WidgetFrame, type WidgetProps } from './WidgetFrame';

/**
 * useSpending is called inside the JSX, but on every render, so the order of hooks stays the same.
 */
export const SpendingWidget = ({ period, banks, navigation }: WidgetProps) => (
  <WidgetFrame title="Meus gastos" more={['Consumption', 'VER_MEUS_GASTOS']} navigation={navigation}>
    <WidgetContent query={useSpending(period, banks)}>
      {({ categories }) =>
        categories.length > 0 ? <SpendingBars data={categories} alwaysShown /> : <Nothing text={NO_SPENDING} />
      }
    </WidgetContent>
  </WidgetFrame>
);
