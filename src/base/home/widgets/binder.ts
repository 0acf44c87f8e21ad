import type { Widget } from '@/journeys/widget';
import { bannerWidget } from '../banners';
import { billScheduleWidget, solutionsWidget } from '../company';
import { financeWidget, recentEventsWidget } from '../finance';
import { insuranceWidget } from '../insurance';
import { loanWidget } from '../loans';

const widgets = [
  financeWidget,
  recentEventsWidget,
  loanWidget,
  insuranceWidget,
  billScheduleWidget,
  solutionsWidget,
  bannerWidget,
];

/** The widget behind an identifier of an account's list. Those of areas that aren't here yet have none. */
export const binder: Record<string, Widget | undefined> = Object.fromEntries(widgets.map((widget) => [widget.id, widget]));
