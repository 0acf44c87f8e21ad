import { afterAll, beforeAll } from 'vitest';
import { startBank, stopBank } from './bank';

beforeAll(startBank);
afterAll(stopBank);
