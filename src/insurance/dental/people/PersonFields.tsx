/*
 * Shows the fields for one person and converts between their texts and the dental company's
 * format. Recorded data are turned into texts once, when the fields first appear, and after that
 * the local state holds what is typed. On submit, readPerson does the reverse with the form's
 * values, which it finds by the fields' names.
 */
import { useState } from 'react';
import { formatCpf, onlyDigits } from '@/core/text';
import { RadioButtonGroup } from '@/design-system/components/choice/RadioButtonGroup';
import { TextField } from '@/design-system/components/field/TextField';
import type { Values } from '@/design-system/form';
import { PersonNameField } from '@/journeys/asking/PersonNameField';
import { futureError } from '@/journeys/day/futureError';
import { padTaxNumber } from '../../kit/texts';
import { DentalConst } from '../constants';
import type { DentalPerson } from '../records';

const GENDERS = [
  { id: String(DentalConst.FEMALE_GENDER), label: 'Feminino' },
  { id: String(DentalConst.MALE_GENDER), label: 'Masculino' },
];

interface Props {
  /**
   * Left out for a new person, and then all fields start empty.
   */
  known?: DentalPerson;
  /** The CPFs already used in this proposal, only digits. */
  takenCpfs: string[];
}

/** Converts the fields' values to the dental company's format. */
export const readPerson = ({ name, cpf, birth, gender, mother }: Values) => ({
  textoNome: name.trim(),
  numeroCpf: Number(onlyDigits(cpf)),
  dataNascimento: birth.replaceAll('/', '.'),
  codigoSexo: Number(gender),
  textoNomeMae: mother.trim(),
});

/** The fields for the main insured person or a dependant. */
export function PersonFields({ known, takenCpfs }: Props) {
  // Later changes to the known person don't reach this state, so the caller has to load the data
  // before showing the fields. Converting undefined directly would give the text 'undefined' as
  // gender, hence the empty fallback.
  const [person, setPerson] = useState({
    name: known?.textoNome ?? '',
    cpf: known?.numeroCpf ? formatCpf(padTaxNumber(known.numeroCpf)) : '',
    birth: known?.dataNascimento?.replaceAll('.', '/') ?? '',
    gender: String(known?.codigoSexo ?? ''),
    mother: known?.textoNomeMae ?? '',
  });
  // Returns a handler for one field. It builds on the former state, so two quick changes don't
  // overwrite each other.
  const keep = (name: keyof typeof person) => (text: string) => setPerson((former) => ({ ...former, [name]: text }));
  const field = (name: keyof typeof person) => ({ name, required: true, value: person[name], onChangeText: keep(name) });
  // Runs against the digits typed so far. '123.456.789-09' is compared as '12345678909', the same
  // form as the taken CPFs.
  const problemOfCpf = () => (takenCpfs.includes(onlyDigits(person.cpf)) ? 'Este CPF já está na proposta.' : undefined);
  return (
    <>
      <PersonNameField {...field('name')} label="Nome completo" />
      <TextField {...field('cpf')} label="CPF" type="cpf" customValidation={problemOfCpf} />
      <TextField {...field('birth')} label="Data de nascimento" type="date" customValidation={() => futureError(person.birth)} />
      <RadioButtonGroup
        name="gender"
        label="Sexo"
        required
        options={GENDERS}
        selectedId={person.gender}
        onSelect={keep('gender')}
      />
      <PersonNameField {...field('mother')} label="Nome da mãe" />
    </>
  );
}
