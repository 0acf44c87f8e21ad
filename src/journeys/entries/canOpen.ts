import { isOnPhone, missingNeed } from '@/core/bundles';
import { OperationsDataSource } from '@/core/operations/OperationsDataSource';
import { journeyOpener } from '@/core/ports';
import { kindOf, type NavigationRecord, NavigationTypes } from '@/core/records';

/** Whether this customer can use what the record opens, and the phone has it. */
export function canOpen(record: NavigationRecord): boolean {
  const kind = kindOf(record);
  if (kind === NavigationTypes.SCREEN) return isOnPhone(record) && !missingNeed(record);
  if (kind === NavigationTypes.OPERATION) return !missingNeed(OperationsDataSource.findKnown(record.target) ?? {});
  return kind === NavigationTypes.OSTREL ? journeyOpener() !== undefined : kind in NavigationTypes;
}
