/*
 * Describes the personal data and the requests that read and change it. Reading returns
 * everything, while a signed change takes only the customer's own part.
 */
import { gateway } from '@/core/request';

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
  /**
   * Gives the names for codigoEstadoCivil and the options in the form.
   */
  listaEstadoCivil?: { codigo: number; texto: string }[];
}

const registration = gateway('mci-cadastro-pf');

export const findPersonalData = registration.get<void, PersonalData>('v1/dados-pessoais/consultar');
export const changePersonalData = registration.put<OwnData>('v1/dados-pessoais/alterar', { signed: true, mayBeEmpty: true });
