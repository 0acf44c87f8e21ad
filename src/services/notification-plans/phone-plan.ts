/*
 * Asks for a phone's plan with just its two number fields, and reads a service's yes-or-no flag.
 */
import { isYes } from '@/core/text';
import { findPhonePlan, type PhoneNumber, type Service } from './operations';

export const loadPhonePlan = ({ DDD, number }: PhoneNumber) => findPhonePlan({ DDD, number });

export const isServiceSelected = ({ indicadorServicoSelecionado }: Service) => isYes(indicadorServicoSelecionado);
