import { gateway } from '@/core/request';
import { type CardKey, type CardRecord, cardSetting } from '../store/operations';

export const releaseFirstTimeRequest = cardSetting<{ numeroPlastico: string; cvv: string }>('liberarCartao');
export const requestContactless = cardSetting<CardKey & { indicadorSemContato: string }>('alterarPagamentoSemContato');

/** The newer version of the automatic debit, with additional permissions. */
export const updateAccountDebitInformationRequestV2 = cardSetting<{
  numeroContaCartao: string;
  indicadorDebitoFaturaContaCorrente: boolean;
  indicadorDebitoChequeEspecial: boolean;
  indicadorDebitoFaturaVencido: boolean;
}>('alterarDebitoAutomaticoV2');

/** Whether the card is blocked right now. */
export const consultarBloqueioV1 = gateway('vip').post<
  { codigoProduto: 9; numeroPlastico: string; codigoCliente: number },
  Partial<CardRecord>
>('v1/cartao/bloqueio/consulta');
