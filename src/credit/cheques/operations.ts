/*
 * Defines the cheque record and the requests for the list and the pictures. The screens read the
 * list through listCheques and ask findImage for a side; findImage uses isRejected to choose
 * between the cheque service and the archive, and takes the code that service expects from SIDES.
 */
import { gateway } from '@/core/request';
import { isNo } from '@/core/text';

export interface Cheque {
  numeroProtocolo: number;
  /** Any value except "N" means rejected. */
  indicadorChequeRejeitado: string;
  numeroCheque: string;
  nomeEmitente: string;
  /** In reais. */
  valorCheque: number;
  /** "DD.MM.YYYY" */
  dataApresentacao: string;
  textoMotivoRejeicao?: string;
}
export const isRejected = ({ indicadorChequeRejeitado }: Cheque) => !isNo(indicadorChequeRejeitado);

const ccc = gateway('ccc');
const picture = { empty: 'Imagem indisponível.' };
interface Picture {
  imagemBase64: string;
}

/**
 * A customer without cheques may get an answer without a list; it reads as an empty one.
 */
export const listCheques = ccc.post<void, Cheque[], { listaCheque?: Cheque[] }>('v1/cheques/listar', {
  read: ({ listaCheque = [] }) => listaCheque,
});
export const consultChequeImage = ccc.post<{ numeroProtocolo: number; codigoSequencia: '00'; lado: 'F' | 'V' }, Picture>(
  'v1/imagemCheque/consultar',
  picture,
);
export const consultReceivedImage = ccc.post<
  { listaAreaControle: { codigoInterface: 1 }; listaAreaRequisicao: { numeroProtocoloImagem: number; codigoTipoImagem: 1 | 2 } },
  Picture
>('v1/recuperarImagemAcolhidaIMA/recuperar', picture);

/**
 * Sides appear on screen in this order. The literal types kept by "as const" let the codes fit the
 * request types without a cast.
 */
export const SIDES = [
  { name: 'Frente', lado: 'F', codigoTipoImagem: 1 },
  { name: 'Verso', lado: 'V', codigoTipoImagem: 2 },
] as const;
export type Side = (typeof SIDES)[number];

/** Pictures of rejected cheques are only in the archive of received documents, not in the cheque service. */
export function findImage(cheque: Cheque, { lado, codigoTipoImagem }: Side): Promise<Picture> {
  const { numeroProtocolo } = cheque;
  // For the front of an accepted cheque this sends lado "F"; for the front of a rejected one the
  // archive gets codigoTipoImagem 1, with the protocol number as numeroProtocoloImagem.
  if (!isRejected(cheque)) return consultChequeImage({ numeroProtocolo, codigoSequencia: '00', lado });
  return consultReceivedImage({
    listaAreaControle: { codigoInterface: 1 },
    listaAreaRequisicao: { numeroProtocoloImagem: numeroProtocolo, codigoTipoImagem },
  });
}
