/*
 * Defines the cheque record and the requests that list cheques and fetch their pictures. The
 * screens call listChecks for the records and findImage for one side of one cheque; isRejected
 * decides which of the two picture services findImage asks. SIDES holds the codes of both services
 * for each side.
 */
import { gateway } from '@/core/request';
import { isNo } from '@/core/text';

export interface Check {
  numeroProtocolo: number;
  /** Any value except "N" means rejected. */
  indicadorChequeRejeitado?: string;
  numeroCheque: string;
  nomeEmitente: string;
  /** In reais. */
  valorCheque: number;
  /** "DD.MM.YYYY" */
  dataApresentacao: string;
  textoMotivoRejeicao?: string;
}
export const isRejected = ({ indicadorChequeRejeitado }: Check) => !isNo(indicadorChequeRejeitado);

const ccc = gateway('ccc');
const picture = { empty: 'Imagem indisponível.' };
interface Picture {
  imagemBase64: string;
}

/**
 * An answer without a list reads as an empty list, so callers can filter and map without a check.
 */
export const listChecks = ccc.post<void, Check[], { listaCheque?: Check[] }>('v1/cheques/listar', {
  read: ({ listaCheque = [] }) => listaCheque,
});
export const consultCheckImage = ccc.post<{ numeroProtocolo: number; codigoSequencia: '00'; lado: 'F' | 'V' }, Picture>(
  'v1/imagemCheque/consultar',
  picture,
);
export const consultReceivedImage = ccc.post<
  { listaAreaControle: { codigoInterface: 1 }; listaAreaRequisicao: { numeroProtocoloImagem: number; codigoTipoImagem: 1 | 2 } },
  Picture
>('v1/recuperarImagemAcolhidaIMA/recuperar', picture);

/**
 * The order here is the order on screen. "as const" keeps the codes as literal types, which the
 * request types demand.
 */
export const SIDES = [
  { name: 'Frente', lado: 'F', codigoTipoImagem: 1 },
  { name: 'Verso', lado: 'V', codigoTipoImagem: 2 },
] as const;
export type Side = (typeof SIDES)[number];

/** Pictures of rejected cheques are only in the archive of received documents, not in the cheque service. */
export function findImage(check: Check, { lado, codigoTipoImagem }: Side): Promise<Picture> {
  const { numeroProtocolo } = check;
  // The back of an accepted cheque is asked for with lado "V"; the back of a rejected one goes to
  // the archive with codigoTipoImagem 2 and the same protocol number.
  if (!isRejected(check)) return consultCheckImage({ numeroProtocolo, codigoSequencia: '00', lado });
  return consultReceivedImage({
    listaAreaControle: { codigoInterface: 1 },
    listaAreaRequisicao: { numeroProtocoloImagem: numeroProtocolo, codigoTipoImagem },
  });
}
