import { telling } from '@/core/request';
import { tsb } from '../shared/operations';

/** The result of the check of the investor's profile. */
export interface ProfileNotification {
  codigoTipoNotificacao: number;
  tituloMensagemNotificacao: string;
  textoMensagemNotificacao: string;
}

/** "S" if the customer has joined. */
export const getAdhesion = tsb.get<void, { indicadorAdesao: string; notificacao: ProfileNotification }>(
  'v1/adesao',
  telling('indicadorAdesao'),
);

export const putAdhesion = tsb.put<
  { codigoEstrategia: number; codigoPerfilInvestidor: number; codigoTipoNotificacao: number },
  { indicadorAdesao?: string }
>('v1/adesao', { mayBeEmpty: true });
