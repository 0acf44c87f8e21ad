/*
 * Defines the requests to the bank for registering a face, asking for its status and flags, and
 * saving its picture.
 */
import { gateway, service } from '@/core/request';

const ato = gateway('ato');

export const registerFace = ato.post<{ idDispositivo: string; base64Image: string }>('v1/biometria/registrar', { changes: true });
export const readFaceStatus = ato.post<void, string, { textoResultadoConsulta: string }>('v1/biometria/consultar', {
  empty: 'Erro ao consultar o resultado',
  read: ({ textoResultadoConsulta }) => textoResultadoConsulta,
});
/** Which functions of the face recognition are available on this phone. */
export const readFaceFlags = ato.get<{ versao: 'v1' | 'v2' }>('{versao}/biometria/indicadores');

/**
 * An empty answer counts as a failure. `saveYxoImageAndGetEncryptKey` replaces this short text
 * with its own longer one.
 */
export const saveFaceImage = service('ServicoLoginYxo').post<{ senhaConta: string; imagemBase64: string }>('salvarImagem', {
  empty: 'Não foi possível salvar a biometria',
});
