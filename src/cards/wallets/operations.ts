/*
 * Declares the requests about a card's device tokens and the shape of a device. One request reads
 * the list; the others each change a single token and share a builder, so they differ only in path
 * and body.
 */
import { gateway, listOrNothing } from '@/core/request';

/** A card's token on one device. */
export interface Device {
  nomeDispositivo: string;
  /** One of `GooglePayStatusEnum`. */
  codigoEstado: number;
  codigoTipoDispositivo: number;
  bandeira: string;
  /**
   * Identifies the token in every change, and is what `changeDevice` compares when it looks an
   * order up.
   */
  numeroSequencialToken: number;
  codigoReferenciaPlastico: string;
  /** Only exists for Visa. */
  codigoReferenciaToken?: string;
}

const mbp = gateway('mbp');

export const getListOfDevices = mbp.post<{ numeroPlastico: string }, Device[]>('v1/carteira-digital/dispositivos', listOrNothing);

type Token = Pick<Device, 'numeroSequencialToken'>;
type Activation = Token & Pick<Device, 'codigoReferenciaPlastico'> & { identificadorDispositivo: string };

/**
 * An empty answer counts as success, so callers can't rely on getting `codigoEstado` back.
 */
const tokenChange = <Q>(name: string) =>
  mbp.post<Q, Pick<Device, 'codigoEstado'>>(`v1/carteira-digital/token/${name}`, { signed: true, mayBeEmpty: true });

export const activateElo = tokenChange<Activation>('ativar/elo');
export const activateVisa = tokenChange<Activation & Pick<Device, 'codigoReferenciaToken'>>('ativar/visa');
export const reactivateDevice = tokenChange<Token>('reativar');
export const suspendDevice = tokenChange<Token>('suspender');
export const removeDevice = tokenChange<Token>('excluir');
