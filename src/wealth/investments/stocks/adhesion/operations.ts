import { withMembers } from '@/core/request';
import { tsb } from '../shared/operations';

/** The result of the check of the investor's profile. */
export interface ProfileNotification {
  codigoTipoNotificacao: number;
  tituloMensagemNotificacao: string;
  textoMensagemNotificacao: string;
}

interface Adhesion {
  indicadorAdesao?: string;
  notificacao?: ProfileNotification;
}
/** For customers who haven't joined yet, the bank may answer nothing. */
export const getAdhesion = tsb.get<void, Adhesion, Adhesion>('v1/adesao', {
  read: withMembers({ indicadorAdesao: /^indicador.*(ades|aderi)/i }),
});

export const putAdhesion = tsb.put<
  { codigoEstrategia: number; codigoPerfilInvestidor: number; codigoTipoNotificacao: number },
  { indicadorAdesao?: string }
>('v1/adesao', { mayBeEmpty: true });
