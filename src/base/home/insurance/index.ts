import { defineWidget } from '@/journeys/widget';
import { InsuranceWidget } from './InsuranceWidget';
import { findInsurances, type Insurances } from './operations';
import { insuranceTab } from './targets';

export const insuranceWidget = defineWidget<Insurances>({
  id: 'insurance',
  title: 'Seguros',
  actions: [{ id: 'all', label: 'Ver todos', target: insuranceTab() }],
  load: () => findInsurances(),
  view: InsuranceWidget,
  isRow: true,
});
