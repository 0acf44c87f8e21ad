import { optional } from '@/core/query';
import { isYes } from '@/core/text';
import { findPhonePlan, type PhoneNumber, type Service } from './operations';

export const loadPhonePlan = ({ DDD, number }: PhoneNumber) => findPhonePlan({ DDD, number });

/** A plan can be changed or cancelled even if the bank can't say which one it is. */
export const loadPlanIfKnown = async (phone: PhoneNumber) => ({ plan: await optional(loadPhonePlan(phone)) });

export const isServiceSelected = ({ indicadorServicoSelecionado }: Service) => isYes(indicadorServicoSelecionado);
