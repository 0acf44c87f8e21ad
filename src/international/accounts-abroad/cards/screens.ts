/*
 * Maps the names of the card screens to their modules, each loaded when it is first needed. The
 * names of the request's screens must match the steps in its flow.
 */
import { screensFor } from '@/core/bundles';

export const cardAbroadScreens = screensFor(['abroad'], {
  CartoesExterior: () => import('./CartoesExterior'),
  CartaoExterior: () => import('./CartaoExterior'),
  DadosDependente: () => import('./request/DadosDependente'),
  SituacaoEmprego: () => import('./request/SituacaoEmprego'),
  SituacaoHabitacional: () => import('./request/SituacaoHabitacional'),
  // Both housing steps open the same form, which picks its fields by the draft and not by this
  // name.
  ConfigurarTempoHabitacao: () => import('./request/HousingFields'),
  ConfigurarValorTempoHabitacao: () => import('./request/HousingFields'),
  ModalidadeEntrega: () => import('./request/ModalidadeEntrega'),
  ConfirmacaoSolicitacao: () => import('./request/ConfirmacaoSolicitacao'),
});
