import type { ComponentType } from 'react';
import { AgendaWidget } from './AgendaWidget';
import { GoalsWidget } from './GoalsWidget';
import { MultibankWidget } from './MultibankWidget';
import { PlanningWidget } from './PlanningWidget';
import { SpendingWidget } from './SpendingWidget';
import type { WidgetProps } from './WidgetFrame';

/** What the manager's home shows, from top to bottom. Each asks for its figures with `useFigures`, and so follows every change. */
export const widgets: { id: string; View: ComponentType<WidgetProps> }[] = [
  { id: 'multibank', View: MultibankWidget },
  { id: 'agenda', View: AgendaWidget },
  { id: 'spending', View: SpendingWidget },
  { id: 'planning', View: PlanningWidget },
  { id: 'goals', View: GoalsWidget },
];
