import { AaiRestClient } from '../frame/AaiRestClient';

/** A phone that gets the bank's codes. */
export interface Telefone {
  value: number;
  /** "(305) ***-0142" */
  label: string;
  situacao: 'ATIVO' | 'BLOQUEADO';
}

interface TelefoneKey {
  codigoTelefoneHabilitadoCliente: number;
}

export const carregarNumerosCadastrados = AaiRestClient.get<void, Telefone[]>('segundoFator/telefones');
export const bloquearTelefone = AaiRestClient.put<TelefoneKey, void>(
  'segundoFator/bloquearTelefone/{codigoTelefoneHabilitadoCliente}',
);
/** A blocked phone proves by a code that its owner has it again. */
export const enviarChaveTelefone = AaiRestClient.post<TelefoneKey, void>('segundoFator/enviarChaveTelefone');
export const reativarTelefone = AaiRestClient.post<TelefoneKey & { chaveSMSRecebidoInformado: string }, void>(
  'segundoFator/reativarTelefone',
  { changes: true },
);

/** Sends the key by which a transfer is confirmed. */
export const gerarChaveLiberacaoTransferenciaRequest = AaiRestClient.post<
  TelefoneKey & { tipoTransferencia: string | number; numeroAgenciaCliente: string },
  void
>('segundoFator/gerarChaveLiberacaoTransacao');

/** Sends the link that releases this device for transactions. */
export const enviarSMSLiberacaoDispositivo = AaiRestClient.post<TelefoneKey & { idh: string }, void>(
  'segundoFator/enviarSMSLiberacaoDispositivo',
);
export const liberarDispositivoATOD = AaiRestClient.post<
  { idh: string; codigoTokenLiberacao: string; modeloEquipamento: string },
  void
>('segundoFator/liberarDispositivo', { changes: true });
