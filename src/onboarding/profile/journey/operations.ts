import { gateway } from '@/core/request';
import { type Access, byToken } from '../../guided/access';
import type { BasicData } from '../../steps/personal/operations';
import type { FacetecErrorResultType } from './constants';

const { post } = gateway('embarque');

/** If there is no token, the CPF was refused, and the other fields say why. */
export interface Identification {
  token?: string;
  primeiroNome?: string;
  indicadorOcorrencia?: number;
  moduloDeValidacao?: number;
}

export const identify = post<{ cpf: string; codigoProduto: number; codigoTipoEquipamento: number }, Identification>(
  'v1/perfil/identificar',
);

/** Each entry in `urls` ends with the name of a route. */
export const listPendencies = post<Access & { codigoProduto: number; codigoTipoCadastramento: number }, { urls?: string[] }>(
  'v1/perfil/pendencias',
  byToken,
);

export interface HomeAddress {
  cep: string;
  codigoMunicipio: number;
  bairro: string;
  logradouro: string;
  numero: string;
  complemento: string;
}

// If a step is sent again, it replaces what was sent before.
export const saveAddress = post<Access & HomeAddress>('v1/perfil/endereco', { ...byToken, changes: 'draft' });
export const saveContacts = post<Access & { email: string; celular: string }>('v1/perfil/contatos', {
  ...byToken,
  changes: 'draft',
});
export const sendWhatsappCode = post<Access & { codigoTipoEquipamento: number }>('v1/perfil/enviar-codigo', {
  ...byToken,
  changes: true,
});
export const checkWhatsappCode = post<Access & { codigo: string }>('v1/perfil/validar-codigo', { ...byToken, changes: true });
export const savePersonalData = post<Access & BasicData>('v1/perfil/dados-pessoais', { ...byToken, changes: 'draft' });
export const saveIdentityDocument = post<Access & BasicData>('v1/perfil/documento', { ...byToken, changes: 'draft' });
export const saveProfession = post<Access & { codigoOcupacao: string; codigoNaturezaOcupacao: string; valorRenda: number }>(
  'v1/perfil/ocupacao',
  { ...byToken, changes: 'draft' },
);
export const sendDocumentPhoto = post<
  Access & { codigoTipoDocumento: number; codigoIdentificacaoEntrega: string; lado: 'FRENTE' | 'VERSO'; imagem: string }
>('v1/perfil/foto-documento', { ...byToken, changes: 'draft' });
export const sendSelfie = post<Access & { imagem: string }>('v1/perfil/selfie', { ...byToken, changes: 'draft' });
/** The video proves to the face recognition service that a real person was there. */
export const sendFacetecCapture = post<Access & { imagem: string; video: string }, { falha?: FacetecErrorResultType }>(
  'v1/perfil/selfie-facetec',
  byToken,
);
export const saveLocation = post<Access & { latitude: number; longitude: number }>('v1/perfil/localizacao', {
  ...byToken,
  changes: 'draft',
});

/** Until the analysis is finished, `status` is missing or one of the bank's own codes. */
export const findJourneyStatus = post<Access, { status?: string }>('v1/perfil/situacao', byToken);
