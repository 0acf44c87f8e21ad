import { findPhonePlan, type PhoneNumber, type Service } from './operations';

export const loadPhonePlan = ({ DDD, number }: PhoneNumber) => findPhonePlan({ DDD, number });

export const isServiceSelected = ({ indicadorServicoSelecionado }: Service) => indicadorServicoSelecionado === 'S';
