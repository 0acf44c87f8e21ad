import { findPhonePlan, type PhoneNumber, type Service } from './operations';

export const loadPhonePlan = ({ DDD, number }: PhoneNumber) => findPhonePlan({ DDD, number });

export const isServiceSelected = ({ indicadorServicoSelecionado: mark }: Service) => mark === 'S' || mark === 'I';
