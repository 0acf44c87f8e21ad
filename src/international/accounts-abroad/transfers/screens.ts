/*
 * Registers the transfer screens under 'abroad', with a function per screen that imports its
 * module when called.
 */
import { screensFor } from '@/core/bundles';

/**
 * The keys are the names that navigation uses, such as 'ReciboTransferencia' in the timeline, so
 * renaming one means changing its callers and any menu entry that opens it.
 */
export const transferScreens = screensFor(['abroad'], {
  TransferenciasTimeLine: () => import('./timeline/TransferenciasTimeLine'),
  ReciboTransferencia: () => import('./receipt/ReciboTransferencia'),
  TransferenciaEUAInicio: () => import('./start/TransferenciaEUAInicio'),
  TransferenciaEUAOpcaoValor: () => import('./amount/TransferenciaEUAOpcaoValor'),
  TransferenciaEUABeneficiario: () => import('./beneficiary/TransferenciaEUABeneficiario'),
  TransferenciaEUAConfirmacao: () => import('./confirmation/TransferenciaEUAConfirmacao'),
  TransferenciaEUAConcluida: () => import('./confirmation/TransferenciaEUAConcluida'),
  ListaModelosTransferencia: () => import('./beneficiary/ListaModelosTransferencia'),
  ListaBeneficiariosCadastrados: () => import('./beneficiary/ListaBeneficiariosCadastrados'),
  BuscaBancoExterior: () => import('./beneficiary/BuscaBancoExterior'),
});
