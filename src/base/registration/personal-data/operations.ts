import { gateway, withMembers } from '@/core/request';

/** Data that customers can change themselves. */
export interface OwnData {
  nomeSocial: string;
  codigoEstadoCivil: number;
  textoProfissao: string;
  /** In reais. */
  valorRendaMensal: number;
}

export interface PersonalData extends OwnData {
  nomeCliente: string;
  cpf: string;
  /** "DD.MM.YYYY" */
  dataNascimento: string;
  nomeMae: string;
  listaEstadoCivil?: { codigo: number; texto: string }[];
}

const registration = gateway('mci-cadastro-pf');

/** The bank may have other names for some of it. */
const dataIn: (answer: object) => PersonalData = withMembers({
  nomeCliente: /^nome(?!.*(mae|pai|social))/i,
  cpf: /cpf/i,
  dataNascimento: /^data.*nascimento/i,
  nomeMae: /^nome.*mae/i,
  nomeSocial: /^nome.*social/i,
  codigoEstadoCivil: /^codigo.*civil/i,
  textoProfissao: /^(texto|nome|descricao).*(profissao|ocupacao)/i,
  valorRendaMensal: /^valor.*renda/i,
  listaEstadoCivil: /^lista.*civil/i,
});

export const findPersonalData = registration.get<void, PersonalData, object>('v1/dados-pessoais/consultar', { read: dataIn });
export const changePersonalData = registration.put<OwnData>('v1/dados-pessoais/alterar', { signed: true, mayBeEmpty: true });
