/*
 * Describes the calls to the bank that complete a company's request begun elsewhere, from finding
 * it to signing and finishing. The calls fix only path, body and answer; their order lies with the
 * callers, such as `takeOverNotices` and `finishRequest`. Callers spread the constants into the
 * bodies. Because the body types use `typeof` on them, a field added to a constant is required in
 * the matching body too.
 */
import { KovError } from '@/core/errors';
import { type Company, NO_REQUEST, type Solicitation } from '../company/entry/operations';
import { type Identity, opening } from '../core/operations';
import type { RequestDocument } from '../steps/agreements/operations';

/** Finds a request that was started at a branch or on the bank's website. */
export const findPortalRequest = opening.post<Company, Solicitation>('v1/portal/solicitacao', { empty: NO_REQUEST });

export const sendPortalSms = opening.post<Identity & { codigoTipoEquipamento: number; codigoEquipamento: 14 }>(
  'v1/portal/sms/enviar',
  { changes: true },
);
export const checkPortalSms = opening.post<Identity & { codigoLiberacao: string }>('v1/portal/sms/validar', { changes: true });

export const listStates = opening.post<
  void,
  { id: string; label: string }[],
  { listaUFInformacoesCompletas?: { codigoUf: number; nomeUf: string }[] }
>('v1/portal/ufs', {
  // If the bank leaves the list out, there are no options. Codes become strings, so 29 with Bahia
  // gives `{ id: '29', label: 'Bahia' }`.
  read: ({ listaUFInformacoesCompletas = [] }) =>
    listaUFInformacoesCompletas.map(({ codigoUf, nomeUf }) => ({ id: String(codigoUf), label: nomeUf })),
});
export const saveRegistration = opening.post<Identity & { codigoUf: number; numeroRegistro: string }>('v1/portal/registro', {
  changes: 'draft',
});

export const listDocuments = opening.post<Identity, RequestDocument[], { listaDocumento?: RequestDocument[] }>(
  'v1/portal/documentos',
  {
    read({ listaDocumento }) {
      // Callers never get an empty list: a missing one and an empty one both end in this error.
      if (!listaDocumento?.length) throw new KovError('Os documentos ainda não estão prontos. Tente de novo mais tarde.');
      return listaDocumento;
    },
  },
);

export const MOBILE_SYSTEM = { codigoSistemaMovel: 8 };
export const DEVICE = { ...MOBILE_SYSTEM, codigoPerfilClienteMovel: 1, codigoSistemaOperacionalDispositivo: 3 };
/**
 * The same number goes out under three names: `codigoCanalSolicitacao`, `codigoCanal` and
 * `codigoCanalSolicitacaoConta`.
 */
export const CHANNEL = 20;

export const listDevices = opening.post<
  Identity & typeof MOBILE_SYSTEM & { codigoCanalSolicitacao: number },
  { listaDado?: { listaIndicadorAutorizacaoNotificacao?: string }[] }
>('v1/portal/dispositivo/listar');
export const excludeDeviceAuth = opening.post<Identity & typeof DEVICE>('v1/portal/dispositivo/excluir', { changes: true });

/**
 * The date isn't here because it depends on the moment of sending. `takeOverNotices` adds it from
 * the server's time.
 */
export const AUTHORISATION = {
  ...DEVICE,
  codigoVersaoSistemaMovel: '001.001.001',
  indicadorAutorizacaoNotificacao: 'S',
  numeroTitular: 1,
  codigoTipoDispositivo: 8,
  indicadorOpcaoNotificacaoCompleto: 'N',
  codigoCanal: CHANNEL,
};
export const includeDeviceAuth = opening.post<Identity & typeof AUTHORISATION & { dataAutorizacaoNotificacao: string }>(
  'v1/portal/dispositivo/incluir',
  { changes: true },
);

export const SIGNATURE = {
  atendimentoPresencial: 4,
  codigoOpcaoRecebimentoContrato: 1,
  funcao: 0,
  codigoCanalSolicitacaoConta: CHANNEL,
};
export const validatePassword = opening.post<
  Identity & typeof SIGNATURE & { senha: string; quantidadeDocumento: number; listaDocumento: RequestDocument[] },
  object
>('v1/portal/senha/validar', { mayBeEmpty: true });

/**
 * The sandbox refuses this with 422 until `validatePassword` has succeeded for the same request.
 */
export const finishSolicitation = opening.post<Identity>('v1/portal/solicitacao/finalizar', { changes: true });
