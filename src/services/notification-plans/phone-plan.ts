import { findPhonePlan, type PhoneNumber, type Service } from './operations';

export const phonePlan = ({ DDD, number }: PhoneNumber) => ({
  queryKey: ['phone plan', DDD, number],
  queryFn: () => findPhonePlan({ DDD, number }),
});

export const isServiceSelected = ({ indicadorServicoSelecionado: mark }: Service) => mark === 'S' || mark === 'I';
