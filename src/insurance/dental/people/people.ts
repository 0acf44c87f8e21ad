import { capitalizeWords, formatCpf } from '@/core/text';
import { padTaxNumber } from '../../kit/texts';
import { DENTAL, DentalConst } from '../constants';
import type { DentalClient, DentalPerson, Quotation } from '../records';

const { RESPONSIBLE, HOLDER, DEPENDENT } = DENTAL.BENEFICIARY_CODE;

/** All persons in a proposal. */
export interface People {
  /** The payer. */
  responsible?: DentalPerson;
  holder?: DentalPerson;
  dependents: DentalPerson[];
}

export const splitBeneficiaryTypes = (list: DentalPerson[]): People => ({
  responsible: list.find(({ codigoTipoBeneficiario }) => codigoTipoBeneficiario === RESPONSIBLE),
  holder: list.find(({ codigoTipoBeneficiario }) => codigoTipoBeneficiario === HOLDER),
  // Everyone else is on the plan too, and costs a premium.
  dependents: list.filter(({ codigoTipoBeneficiario }) => ![RESPONSIBLE, HOLDER].includes(codigoTipoBeneficiario)),
});

/** Numbers must be unique, so continue after the highest one in use. */
export const nextDependentCode = (dependents: DentalPerson[]) =>
  Math.max(DEPENDENT, ...dependents.map(({ codigoTipoBeneficiario }) => codigoTipoBeneficiario)) + 1;

const KINDS = {
  responsible: { codigoTipoBeneficiario: RESPONSIBLE, textoTipoBeneficiario: 'Responsável Financeiro' },
  holder: { codigoTipoBeneficiario: HOLDER, textoTipoBeneficiario: 'Titular' },
};

/** The customer's data as a person in the proposal. */
export const personOf = (client: DentalClient, kind: keyof typeof KINDS, quotation: Quotation): DentalPerson => ({
  ...KINDS[kind],
  codigoEndereco: quotation.numeroSequencialEndereco,
  valorPremioInicio: quotation.valorPremio,
  numeroCpf: client.numeroCpfCliente,
  codigoSexo: client.codigoSexo === DentalConst.MALE_GENDER_INDICATOR ? DentalConst.MALE_GENDER : DentalConst.FEMALE_GENDER,
  dataNascimento: client.dataNascimentoCliente,
  textoNome: client.nomeCliente,
  textoNomeMae: client.nomeMae,
});

/** Whether this person is the customer. */
export const isClient = (person?: DentalPerson, client?: DentalClient) =>
  person !== undefined && person.numeroCpf === client?.numeroCpfCliente;

/** A person's row in the list. Missing data are replaced by the name of the field. */
export const personRow = ({ textoNome = 'Nome do dependente', numeroCpf, dataNascimento }: DentalPerson) => ({
  label: capitalizeWords(textoNome),
  description: [
    numeroCpf ? formatCpf(padTaxNumber(numeroCpf)) : 'CPF',
    dataNascimento ? dataNascimento.replaceAll('.', '/') : 'Data de nascimento',
  ].join('\n'),
});
