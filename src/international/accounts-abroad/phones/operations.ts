import { AaiRestClient } from '../frame/AaiRestClient';

/** A phone that can receive the bank's codes. */
export interface Telefone {
  value: number;
  /** "(305) ***-0142" */
  label: string;
  situacao?: string;
}

/** The bank only lists phones that it has enabled, so all others can receive codes. */
export const isBlocked = ({ situacao }: Telefone) => situacao === 'BLOQUEADO';

export interface TelefoneKey {
  codigoTelefoneHabilitadoCliente: number;
}

export const carregarNumerosCadastrados = AaiRestClient.getList<void, Telefone>('segundoFator/telefones');
export const bloquearTelefone = AaiRestClient.put<TelefoneKey, void>(
  'segundoFator/bloquearTelefone/{codigoTelefoneHabilitadoCliente}',
);
/** Sends a code to a blocked phone, to check that the customer has it. */
export const enviarChaveTelefone = AaiRestClient.post<TelefoneKey, void>('segundoFator/enviarChaveTelefone', { changes: true });
export const reativarTelefone = AaiRestClient.post<TelefoneKey & { chaveSMSRecebidoInformado: string }, void>(
  'segundoFator/reativarTelefone',
  { changes: true },
);

/** Sends the code for confirming a transfer. */
export const gerarChaveLiberacaoTransferenciaRequest = AaiRestClient.post<
  TelefoneKey & { tipoTransferencia: string; numeroAgenciaCliente: string },
  void
>('segundoFator/gerarChaveLiberacaoTransacao', { changes: true });

/** Sends a link that authorises this device for transactions. */
export const enviarSMSLiberacaoDispositivo = AaiRestClient.post<TelefoneKey & { idh: string }, void>(
  'segundoFator/enviarSMSLiberacaoDispositivo',
  { changes: true },
);
export const liberarDispositivoATOD = AaiRestClient.post<
  { idh: string; codigoTokenLiberacao: string; modeloEquipamento: string },
  void
>('segundoFator/liberarDispositivo', { changes: true });
