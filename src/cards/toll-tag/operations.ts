/*
 * Defines the three requests behind the toll tag: the offer, the existing contract, and the order,
 * which carries the plate together with the validated card password.
 */
import { type Effect, gateway, telling } from '@/core/request';
import type { EntradaValidacaoSenha6 } from '../credential';

/** The prepaid plan on offer. Amounts are in reais. */
export interface ContractFlowData {
  nomePlano: string;
  textoDesconto: string;
  valorRecarga: number;
  textoEnderecoEntrega: string;
}

export interface TollContract {
  nomePlano: string;
  textoSituacao: string;
  placaVeiculo: string;
  /**
   * In reais, like the amounts of the plan.
   */
  valorSaldo: number;
}

const mbp = gateway('mbp');

export const getContractFlow = mbp.get<void, ContractFlowData>('v1/pedara/fluxo-contratacao', {
  empty: 'Erro ao carregar dados do fluxo',
});

/** Refused if the customer has no tag. */
export const getTollContract = mbp.get<void, TollContract>(
  'v1/pedara/contrato',
  telling('nomePlano', 'Algo deu errado. Tente novamente mais tarde.'),
);

/**
 * An empty response counts as acceptance, as the bank may confirm without content.
 */
export const sendConfirmationOrder = mbp.post<{ placaVeiculo: string; entradaValidacaoSenha6: EntradaValidacaoSenha6 }, Effect>(
  'v1/pedara/pedido',
  { mayBeEmpty: true },
);
