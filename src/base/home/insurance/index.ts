import { defineWidget } from '@/journeys/widget';
import { InsuranceWidget } from './InsuranceWidget';
import { findInsurances, type Insurances } from './operations';
import { insuranceTab, tabOfAll } from './targets';

export const insuranceWidget = defineWidget<Insurances>({
  id: 'insurance',
  title: 'Seguros',
  actions: (data) => [
    {
      id: 'all',
      label: 'Ver todos',
      target: insuranceTab(data && tabOfAll(data)),
      event: { category: 'HOME', action: 'CLICK', name: 'HOME||SEGUROS||VER_TODOS' },
    },
  ],
  load: () => findInsurances(),
  view: InsuranceWidget,
  isRow: true,
});
