import { gateway } from '@/core/request';

/** A Pix key, as the directory writes it. */
export interface KeyRecord {
  codigoIdentificadorUnicoContaBancoCentralBrasil: string;
  /** "EMAIL", "TELEFONE" … */
  tipoChave: string;
}

type Possession = Pick<KeyRecord, 'codigoIdentificadorUnicoContaBancoCentralBrasil'> & {
  /** This application, in the bank's list of systems. */
  siglaSistemaResponsavelAlteracao: string;
};

const directory = gateway('sed-dict');

export const gerarNovoCodigoConfirmacaoPosseChaveContaTransacaoNegocio = directory.post<Possession>(
  'v1/dict/gerarNovoCodigoConfirmacaoPosseChaveContaTransacaoNegocio',
);
export const confirmarPosseChaveContaTransacaoNegocioSistemaPagamentoInstantaneo = directory.post<
  Possession & { codigoConfirmacaoPosseChave: string }
>('v1/dict/confirmarPosseChaveContaTransacaoNegocioSistemaPagamentoInstantaneo');
