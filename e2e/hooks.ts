/*
 * Registers `startBank` to run once before a test file's first test.
 */
import { beforeAll } from 'vitest';
import { startBank } from './bank';

beforeAll(startBank);
