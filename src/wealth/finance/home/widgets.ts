import type { ComponentType } from 'react';
import { AgendaWidget } from './AgendaWidget';
import { GoalsWidget } from './GoalsWidget';
import { MultibankWidget } from './MultibankWidget';
import { PlanningWidget } from './PlanningWidget';
import { SpendingWidget } from './SpendingWidget';
import type { WidgetProps } from './WidgetFrame';

/** The widgets on the finance manager's first screen, in this order. */
export const widgets: { id: string; View: ComponentType<WidgetProps> }[] = [
  { id: 'multibank', View: MultibankWidget },
  { id: 'agenda', View: AgendaWidget },
  { id: 'spending', View: SpendingWidget },
  { id: 'planning', View: PlanningWidget },
  { id: 'goals', View: GoalsWidget },
];
