import { NavigationTypes } from '@/core/records';
import { open, openOperation } from './open';
import { findKnownOperation, getOperation } from './operation';

/** The names under which other bundles open operations. */
export const OperationOpener = {
  Types: NavigationTypes,
  /** Opens records of every kind. */
  navigate: open,
  _openOperation: openOperation,
  _getOperation: getOperation,
  _findOperation: findKnownOperation,
};
