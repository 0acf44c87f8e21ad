import { KovUser } from '@/core/user';
import type { DocumentFile } from '@/journeys/documents/DocumentSlots';
import { resumable } from '@/journeys/task/resumable';
import {
  FILE_TYPES,
  type FileRecord,
  INDICADOR_NAO,
  INDICADOR_SIM,
  includeRegisterLifeProof,
  type ProtocolRequest,
  requestProtocol,
  requestPublishFile,
} from './operations';

/** What the phone's selfie capture gives, both as Base64 text. */
export interface Selfie {
  image: string;
  video: string;
}

/** The protocols under which the selfie and its video lie, and the one that holds all files together. */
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

/** A life proof that broke off goes on with the protocols and files that the bank has already. */
const LifeProofProtocolStore = resumable('PROVA_DE_VIDA');

const delivery = (): ProtocolRequest => ({
  codigoIdentificacaoEntrega: 41000409,
  codigoCliente: KovUser.mci,
  codigoClienteExecutante: KovUser.mci,
});

const kinds = {
  PROTOCOL_SELFIE: { codigoTipoDocumento: FILE_TYPES.selfie, indicadorEnvioDossie: INDICADOR_NAO },
  PROTOCOL_MICRO_VIDEO: { codigoTipoDocumento: FILE_TYPES.microVideo, indicadorEnvioDossie: INDICADOR_NAO },
  PROTOCOL_DOCUMENT: { codigoTipoDocumento: FILE_TYPES.document, indicadorEnvioDossie: INDICADOR_SIM },
} as const;

/** Publishes a file under a protocol of its own, which it gives. What the bank has isn't sent again. */
async function deliver(
  kind: keyof typeof kinds,
  numeroProtocoloVinculador: number,
  nomeExtensao: string,
  file: Omit<FileRecord, 'numeroProtocoloIdentificadorDocumentoDigital'>,
): Promise<number> {
  const request = { ...delivery(), ...kinds[kind], numeroProtocoloVinculador, nomeExtensao };
  const { beanProvaDeVida } = await LifeProofProtocolStore.step(kind, () => requestProtocol(request), nomeExtensao);
  const protocol = Number(beanProvaDeVida.numeroProtocoloVinculado);
  const content = file.numeroBinarioFrenteArquivo + (file.numeroBinarioFundoArquivo ?? '');
  const publish = () => requestPublishFile({ ...file, numeroProtocoloIdentificadorDocumentoDigital: protocol });
  await LifeProofProtocolStore.step(`${kind}: sent`, publish, content);
  return protocol;
}

const bytesOf = (base64: string) => Math.floor((base64.replace(/=+$/, '').length * 3) / 4);
const fileOf = (content: string) => ({
  numeroBinarioFrenteArquivo: content,
  numeroTamanhoArquivoFrente: bytesOf(content),
});

export const sendSelfie = ({ image, video }: Selfie): Promise<SelfieProtocols> =>
  LifeProofProtocolStore.step(
    'selfie',
    async () => {
      const { beanProvaDeVida } = await LifeProofProtocolStore.step('PROTOCOL_PAI_SELFIE_MICRO_VIDEO', () =>
        requestProtocol(delivery()),
      );
      const numeroProtocoloAgrupador = beanProvaDeVida.numeroProtocoloVinculador;
      return {
        numeroProtocoloAgrupador,
        numeroProtocoloFoto: await deliver('PROTOCOL_SELFIE', numeroProtocoloAgrupador, 'jpg', fileOf(image)),
        numeroProtocoloMicrofilmagem: await deliver('PROTOCOL_MICRO_VIDEO', numeroProtocoloAgrupador, 'mp4', fileOf(video)),
      };
    },
    image + video,
  );

/** Of a life proof that the customer left after the selfie. */
export const findSentSelfie = () => LifeProofProtocolStore.result<SelfieProtocols>('selfie');

/** Sends the document and registers the life proof, which ends it. */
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

/** For protocols that the bank doesn't know any more. */
export const startAnew = () => LifeProofProtocolStore.clear();
