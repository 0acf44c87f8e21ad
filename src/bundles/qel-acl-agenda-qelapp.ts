import { BUNDLES } from '@/core/bundles';
import { defineBundle } from '@/core/define-bundle';
import { agendaScreens } from '@/payments/statement/agenda/screens';

export default defineBundle({ name: BUNDLES.AGENDA, isBusiness: true, scenes: agendaScreens });
