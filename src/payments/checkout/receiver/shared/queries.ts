/*
 * Defines lists of records whose page loader goes through `inOwnWords` first.
 */
import { defineRecords } from '@/journeys/lists/records';
import { inOwnWords } from '../../shared/failure';

export const receiverRecords: typeof defineRecords = (source) =>
  defineRecords({ ...source, loadPage: inOwnWords(source.loadPage) });
