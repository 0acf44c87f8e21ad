/*
 * Defines the tabs, each with its own pick from the one list that was loaded. Unreleased batches
 * are split into payments and salaries, released ones stay together.
 */
import { filterNotReleased, filterNotSalaryBatches, isReleased, isSalaryBatch } from '../record/rules';
import type { Batch } from '../record/types';

export const TABS = [
  {
    label: 'Pagamentos',
    accessibilityLabel: 'Pagamentos a liberar',
    pick: (batches: Batch[]) => filterNotSalaryBatches(filterNotReleased(batches)),
    empty: 'Nenhum pagamento a liberar',
  },
  {
    label: 'Salários',
    accessibilityLabel: 'Salários a liberar',
    pick: (batches: Batch[]) => filterNotReleased(batches).filter(isSalaryBatch),
    empty: 'Nenhum salário a liberar',
  },
  {
    label: 'Liberados',
    accessibilityLabel: 'Lotes liberados',
    // The filter makes a new array, so reverse doesn't turn round the loaded list itself.
    pick: (batches: Batch[]) => batches.filter(isReleased).reverse(),
    empty: 'Nenhum lote liberado',
  },
];
