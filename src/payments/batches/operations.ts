/*
 * Declares the requests of the batch screens as typed POST calls through one shared gateway.
 * Screens pass them to useAnswer, and the sandbox registers its answers against the same
 * constants, so a changed type affects both sides.
 */
import { gateway, telling } from '@/core/request';
import { empty } from '../remittances/record/operations';
import type { Batch, BatchPayment, DebitPeriod, PaymentDetails, PaymentQuery } from '../remittances/record/types';

const pagkov = gateway('pgt-pagkov');

export const listBatches = pagkov.post<DebitPeriod, { listaLotes?: Batch[] }>('v1/pagkov/listarLotes', {
  empty,
});

/**
 * The list of payments is optional, so a reader has to handle a batch that comes without it.
 */
type BatchDetails = { lote: Batch; listaLancamentos?: BatchPayment[] };
export const getBatchDetails = pagkov.post<{ numeroLote: number }, BatchDetails>('v1/pagkov/consultarLote', {
  empty: 'Lote não localizado.',
});

export const getReleaseDetails = pagkov.post<PaymentQuery, PaymentDetails>('v1/pagkov/consultarLancamento', {
  empty: 'Lançamento não localizado.',
});

/** Files are Base64 or an address. */
export const getReceipt = pagkov.post<PaymentQuery, { texto?: string; imagem?: string; pdf?: string }>(
  'v1/pagkov/gerarComprovante',
);

export interface Parameters {
  quantidadeAssinaturas: number;
  agenciaDebito: string;
  contaDebito: string;
}

/**
 * The void body means that callers pass no input.
 */
export const getConsultarParametros = pagkov.post<void, Parameters>(
  'v1/pagkov/consultarParametros',
  telling('contaDebito', 'Os parâmetros do serviço não estão disponíveis.'),
);
