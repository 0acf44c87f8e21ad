import { tsb } from '../shared/operations';

/** What the check of the investor profile has to say. */
export interface ProfileNotification {
  codigoTipoNotificacao: number;
  tituloMensagemNotificacao: string;
  textoMensagemNotificacao: string;
}

export const getAdhesion = tsb.get<void, { indicadorAdesao: string; notificacao?: ProfileNotification }>('v1/adesao', {
  empty: 'Não foi possível consultar sua adesão.',
});

export const putAdhesion = tsb.put<
  { codigoEstrategia: number; codigoPerfilInvestidor: number; codigoTipoNotificacao: number },
  { indicadorAdesao: string }
>('v1/adesao', { signed: true });

export const adhesionQuery = { queryKey: ['stock adhesion'], queryFn: () => getAdhesion() };
