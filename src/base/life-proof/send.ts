import { KovError } from '@/core/errors';
import type { Selfie } from '@/core/shell';
import { KovUser } from '@/core/user';
import type { DocumentFile } from '@/journeys/documents/DocumentSlots';
import { resumable } from '@/journeys/task/resumable';
import {
  FILE_TYPES,
  type FileRecord,
  INDICADOR_NAO,
  INDICADOR_SIM,
  includeRegisterLifeProof,
  NOT_SENT,
  type ProtocolRequest,
  requestProtocol,
  requestPublishFile,
} from './operations';

/** The protocols of the selfie and its video, and the one that groups all files. */
export interface SelfieProtocols {
  numeroProtocoloAgrupador: number;
  numeroProtocoloFoto: number;
  numeroProtocoloMicrofilmagem: number;
}

interface IdentityDocument {
  codigoTipo: number;
  front: DocumentFile;
  back: DocumentFile;
}

/** An interrupted proof of life continues with the protocols and files that the bank already has. */
const LifeProofProtocolStore = resumable('PROVA_DE_VIDA');

const delivery = (): ProtocolRequest => ({
  codigoIdentificacaoEntrega: 41000409,
  codigoCliente: KovUser.personMci,
  codigoClienteExecutante: KovUser.personMci,
});

const kinds = {
  PROTOCOL_SELFIE: { codigoTipoDocumento: FILE_TYPES.selfie, indicadorEnvioDossie: INDICADOR_NAO },
  PROTOCOL_MICRO_VIDEO: { codigoTipoDocumento: FILE_TYPES.microVideo, indicadorEnvioDossie: INDICADOR_NAO },
  PROTOCOL_DOCUMENT: { codigoTipoDocumento: FILE_TYPES.document, indicadorEnvioDossie: INDICADOR_SIM },
} as const;

/** The phone keeps the answer for later attempts. Without the wanted protocol, none of them could succeed, so that is a failure. */
async function protocolWith(wanted: 'numeroProtocoloVinculador' | 'numeroProtocoloVinculado', request: ProtocolRequest) {
  const protocol = (await requestProtocol(request)).beanProvaDeVida[wanted];
  if (!protocol) throw new KovError(NOT_SENT);
  return { beanProvaDeVida: { [wanted]: protocol } };
}

/** Uploads a file with a protocol of its own, and returns that. Files that the bank already has aren't sent again. */
async function deliver(
  kind: keyof typeof kinds,
  numeroProtocoloVinculador: number,
  nomeExtensao: string,
  file: Omit<FileRecord, 'numeroProtocoloIdentificadorDocumentoDigital'>,
): Promise<number> {
  const request = { ...delivery(), ...kinds[kind], numeroProtocoloVinculador, nomeExtensao };
  const ask = () => protocolWith('numeroProtocoloVinculado', request);
  const protocol = Number((await LifeProofProtocolStore.step(kind, ask, nomeExtensao)).beanProvaDeVida.numeroProtocoloVinculado);
  const content = file.numeroBinarioFrenteArquivo + (file.numeroBinarioFundoArquivo ?? '');
  const publish = () => requestPublishFile({ ...file, numeroProtocoloIdentificadorDocumentoDigital: protocol });
  await LifeProofProtocolStore.step(`${kind}: sent`, publish, content);
  return protocol;
}

const bytesOf = (base64: string) => Math.floor((base64.replace(/=+$/, '').length * 3) / 4);
const fileOf = (content: string, size = bytesOf(content)) => ({
  numeroBinarioFrenteArquivo: content,
  numeroTamanhoArquivoFrente: size,
});

export const sendSelfie = ({ image, sizeImage, video, sizeVideo }: Selfie): Promise<SelfieProtocols> =>
  LifeProofProtocolStore.step(
    'selfie',
    async () => {
      const { beanProvaDeVida } = await LifeProofProtocolStore.step('PROTOCOL_PAI_SELFIE_MICRO_VIDEO', () =>
        protocolWith('numeroProtocoloVinculador', delivery()),
      );
      const numeroProtocoloAgrupador = beanProvaDeVida.numeroProtocoloVinculador;
      return {
        numeroProtocoloAgrupador,
        numeroProtocoloFoto: await deliver('PROTOCOL_SELFIE', numeroProtocoloAgrupador, 'jpg', fileOf(image, sizeImage)),
        numeroProtocoloMicrofilmagem: await deliver(
          'PROTOCOL_MICRO_VIDEO',
          numeroProtocoloAgrupador,
          'mp4',
          fileOf(video, sizeVideo),
        ),
      };
    },
    image + video,
  );

/** Set if the customer stopped after the selfie. */
export const findSentSelfie = () => LifeProofProtocolStore.result<SelfieProtocols>('selfie');

/** Sends the document and completes the proof of life. */
export async function sendDocument(selfie: SelfieProtocols, { codigoTipo, front, back }: IdentityDocument): Promise<void> {
  const file = { numeroBinarioFrenteArquivo: front.base64, numeroBinarioFundoArquivo: back.base64 };
  const extension = front.mimetype.replace('image/', '').replace('jpeg', 'jpg');
  await includeRegisterLifeProof({
    codigoTipo,
    numeroProtocoloFoto: selfie.numeroProtocoloFoto,
    numeroProtocoloMicrofilmagem: selfie.numeroProtocoloMicrofilmagem,
    numeroProtocoloImagemDocumento: await deliver('PROTOCOL_DOCUMENT', selfie.numeroProtocoloAgrupador, extension, file),
    numeroProtocoloPai: selfie.numeroProtocoloAgrupador,
  });
  await LifeProofProtocolStore.clear();
}

/** Call it if the bank no longer knows the protocols. */
export const startAnew = () => LifeProofProtocolStore.clear();
