/*
 * Defines a POST on the 'rme' gateway that answers with phones under `telefones`.
 */
import { gateway } from '@/core/request';

export interface RegisteredPhone {
  DDD: string;
  number: string;
}

export const findRegisteredPhones = gateway('rme').post<object, { telefones: RegisteredPhone[] }>('v1/telefones/mensagens');
