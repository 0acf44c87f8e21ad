import type { MayLack } from '@/core/request';
import type { Flag, ProposalKey } from '../records';
import { change, present, query, tell } from '../requests';

export interface Property {
  codigoImovel: number;
  nomeImovel: string;
  nomeMunicipio: string;
  /** In hectares or animals. */
  valorQuantidadeAreaCadastro?: number;
}
export interface PropertiesRecord {
  /** The maximum that the proposal can cover. */
  valorAreaBeneficiado?: number;
  /** 1 if only whole numbers are possible. */
  codigoUnidadeMedidaQuantidadeAreaImovel: number;
  nomeUnidadeMedida?: string;
  /** `valorQuantidadeArea` is set if the property is already part of the proposal. */
  listaImovel?: { imovel: Property; valorQuantidadeArea?: number }[];
}
type Listed = NonNullable<PropertiesRecord['listaImovel']>[number];
export const requestPropertiesList = query<
  ProposalKey & { numeroVersaoProposta: number; numeroSequencialItem: number },
  PropertiesRecord,
  Omit<PropertiesRecord, 'listaImovel'> & { listaImovel?: MayLack<Listed, 'imovel'>[] }
>('propostas/imoveis/listar', {
  // The customer has to know which property it is.
  read: ({ listaImovel, ...record }) =>
    ({
      ...record,
      listaImovel: listaImovel?.map((listed) => ({ ...listed, imovel: present(listed.imovel) })),
    }) as PropertiesRecord,
});

interface ChosenProperties extends ProposalKey {
  valorAreaBeneficiado: number;
  listaImovel: { codigoImovel: number; valorQuantidadeArea: number }[];
}
export const requestEditProperties = change<ChosenProperties>('propostas/imoveis/alterar');

/** A mapped plot of land. Areas are in hectares. */
export interface Gleba {
  codigoObjetoGleba: number;
  nomeGleba: string;
  quantidadeAreaGleba: number;
  quantidadeAreaNaoCultivado: number;
  textoDescricaoGleba: string;
  indicadorGlebaUtilizado: Flag;
}
export const requestListFarmhouses = query<ProposalKey, { indicadorNecessidadeGleba?: Flag; listaGleba?: Gleba[] }>(
  'propostas/glebas/listar',
);
type ChosenGleba = Pick<Gleba, 'codigoObjetoGleba' | 'quantidadeAreaNaoCultivado'>;
export const requestEditFarmhouse = tell<ProposalKey & { listaGleba: ChosenGleba[] }>('propostas/glebas/alterar');
