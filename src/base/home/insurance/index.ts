/*
 * Registers the insurance widget with its loader, its view and a link to all policies.
 */
import { defineWidget } from '@/journeys/widget';
import { InsuranceWidget } from './InsuranceWidget';
import { type Insurances, loadInsurances } from './operations';
import { insuranceTab, tabOfAll } from './targets';

export const insuranceWidget = defineWidget<Insurances>({
  id: 'insurance',
  title: 'Seguros',
  // Before loading there is no data, so the link then opens the insurance area without a
  // particular tab.
  actions: (data) => [
    {
      id: 'all',
      label: 'Ver todos',
      target: insuranceTab(data && tabOfAll(data)),
      event: { category: 'HOME', action: 'CLICK', name: 'HOME||SEGUROS||VER_TODOS' },
    },
  ],
  load: loadInsurances,
  view: InsuranceWidget,
  isRow: true,
});
