import type { Flag, ProposalKey } from '../records';
import { agro, change } from '../requests';

export interface Property {
  codigoImovel: number;
  nomeImovel: string;
  nomeMunicipio: string;
  /** In hectares or animals. */
  valorQuantidadeAreaCadastro: number;
}
export interface PropertiesRecord {
  /** The maximum that the proposal can cover. */
  valorAreaBeneficiado: number;
  /** 1 if only whole numbers are possible. */
  codigoUnidadeMedidaQuantidadeAreaImovel: number;
  nomeUnidadeMedida: string;
  /** `valorQuantidadeArea` is set if the property is already part of the proposal. */
  listaImovel?: { imovel: Property; valorQuantidadeArea?: number }[];
}
export const requestPropertiesList = agro.post<
  ProposalKey & { numeroVersaoProposta: number; numeroSequencialItem: number },
  PropertiesRecord
>('v1/propostas/imoveis/listar');

interface ChosenProperties extends ProposalKey {
  valorAreaBeneficiado: number;
  listaImovel: { codigoImovel: number; valorQuantidadeArea: number }[];
}
export const requestEditProperties = change<ChosenProperties>('v1/propostas/imoveis/alterar');

/** A mapped plot of land. Areas are in hectares. */
export interface Gleba {
  codigoObjetoGleba: number;
  nomeGleba: string;
  quantidadeAreaGleba: number;
  quantidadeAreaNaoCultivado: number;
  textoDescricaoGleba: string;
  indicadorGlebaUtilizado: Flag;
}
export const requestListFarmhouses = agro.post<ProposalKey, { indicadorNecessidadeGleba?: Flag; listaGleba?: Gleba[] }>(
  'v1/propostas/glebas/listar',
);
type ChosenGleba = Pick<Gleba, 'codigoObjetoGleba' | 'quantidadeAreaNaoCultivado'>;
export const requestEditFarmhouse = agro.post<ProposalKey & { listaGleba: ChosenGleba[] }>('v1/propostas/glebas/alterar', {
  mayBeEmpty: true,
});
