/*
 * Loads the photos of one vehicle, turns them into items for the picker and sends the pictures
 * that the customer has taken. New pictures wait in useTaken under the key that slotOf builds, and
 * sendPhotos looks them up by the same key. A picture leaves the store once the bank has accepted
 * it, so whatever remains there is still to be sent.
 */
import type { ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { scopedStore } from '@/core/state';
import { currentLogin } from '@/core/user';
import type { DocumentFile } from '@/journeys/documents/DocumentSlots';
import { PICKED_TYPES } from '@/ui-kit/document/kinds';
import {
  InspectionStateCodes as Codes,
  type FinancedItem,
  listPhotos,
  type Operation,
  type Photo,
  sendPhoto,
  serviceOf,
} from '../operations';

interface PhotoParams {
  operation: Operation;
  financedItem: FinancedItem;
  /** If set, only these refused photos are listed. */
  imagensRecusadas?: Photo[];
}
export type PhotoProps = ScreenProps<PhotoParams>;

/**
 * One operation can cover several vehicles, so the chassis is part of the request. An answer
 * without imagens counts as an empty list.
 */
export function usePhotos({ operation, financedItem: { chassi } }: PhotoParams) {
  const asked = { ...serviceOf(operation), chassi };
  return useAnswer(listPhotos, asked, { select: ({ imagens = [] }) => imagens });
}

export const isRefused = (photo: Pick<Photo, 'codigoTipoEstadoImagem'>) =>
  photo.codigoTipoEstadoImagem === Codes.CODIGO_TIPO_ESTADO_IMAGEM_RECUSADA;

const STATE_TEXTS: Record<number, string | undefined> = {
  [Codes.CODIGO_TIPO_ESTADO_IMAGEM_ENTREGUE]: Codes.TEXTO_TIPO_ESTADO_IMAGEM_ENTREGUE,
  [Codes.CODIGO_TIPO_ESTADO_IMAGEM_APROVADA]: Codes.TEXTO_TIPO_ESTADO_IMAGEM_APROVADA,
  [Codes.CODIGO_TIPO_ESTADO_IMAGEM_RECUSADA]: Codes.TEXTO_TIPO_ESTADO_IMAGEM_RECUSADA,
};
/**
 * Gives undefined for a state without an entry, such as CODIGO_TIPO_ESTADO_IMAGEM_PRIMEIRO_ENVIO,
 * so callers must cope with a missing text.
 */
export const getTextoEstadoImagem = (code: number) => STATE_TEXTS[code];

/**
 * Without imagensRecusadas the optional call gives undefined and the fallback keeps every photo.
 * An empty array is different: it matches nothing, so the result is empty. A photo without a
 * picture gets an empty base64.
 */
export const parsePhotosList = (photos: Photo[], imagensRecusadas?: Photo[]) =>
  photos
    .filter((photo) => imagensRecusadas?.some((each) => each.codigoTipoEstadoImagem === photo.codigoTipoEstadoImagem) ?? true)
    .map(({ numeroResultadoExecucaoFormulario, nomeTipoImagem, codigoTipoImagem, base64 = '', codigoTipoEstadoImagem }) => ({
      numeroResultadoExecucaoFormulario,
      name: `${nomeTipoImagem} do veículo`,
      codigoTipoImagem,
      base64,
      required: true,
      type: PICKED_TYPES.IMAGE,
      codigoTipoEstadoImagem,
    }));
export type PhotoItem = ReturnType<typeof parsePhotosList>[number];

/** Photos that haven't been sent yet. They are kept while the customer uses other parts of the app. */
export const useTaken = scopedStore<Record<string, DocumentFile | undefined>>('session', () => ({}));

/**
 * The type alone would not do as a key, since every vehicle can have the same types. Service 123,
 * chassis 9KV1A00ZZ12300, form result 10 and type 1 give "123 9KV1A00ZZ12300 10 1".
 */
export const slotOf = ({ operation, financedItem }: PhotoParams, item: PhotoItem) =>
  [operation.numeroServicoTecnico, financedItem.chassi, item.numeroResultadoExecucaoFormulario, item.codigoTipoImagem].join(' ');

/** Sends all new photos. The result is why some have failed. They can be sent again. */
export async function sendPhotos(params: PhotoParams, items: PhotoItem[]) {
  const { operation } = params;
  const login = currentLogin();
  // True only if the operation is still waiting for its first photo. The flag asks the bank to
  // move the operation on.
  let alterarEstadoServicoTecnico =
    operation.codigoTipoEstadoServicoTecnico === Codes.CODIGO_TIPO_ESTADO_OPERACAO_AGUARDANDO_ENVIO;
  const failures: { name: string; failure: Error }[] = [];
  const arrived: string[] = [];
  for (const item of items) {
    const { numeroResultadoExecucaoFormulario, codigoTipoImagem } = item;
    const base64 = useTaken.getState()[slotOf(params, item)]?.base64;
    // Items without a new picture are passed over and don't count as failures.
    if (!base64) continue;
    try {
      await sendPhoto({
        ...serviceOf(operation),
        numeroResultadoExecucaoFormulario,
        codigoTipoImagem,
        base64,
        alterarEstadoServicoTecnico,
      });
      // Cleared only after a success. If the first photo fails, the second still carries the flag,
      // and later ones don't repeat it.
      alterarEstadoServicoTecnico = false;
      arrived.push(slotOf(params, item));
    } catch (failure) {
      // Once the login is over the remaining photos can't be sent either, so the loop stops here.
      // Other failures are collected and the next photo gets its turn.
      if (login.isOver) throw failure;
      failures.push({ name: item.name, failure: failure as Error });
    }
  }
  // Failed photos keep their slot, which is what lets a second call send just those again.
  for (const slot of arrived) useTaken.setState({ [slot]: undefined });
  return failures;
}
