/*
 * Answers the personal data requests from the sandbox's customer and user. The registration stores
 * marital status as text while the app works with codes, so reading and changing translate through
 * the same list.
 */
import { type Answer, answer, type Customer, refuse } from '@/sandbox';
import { changePersonalData, findPersonalData, type OwnData } from './operations';

/**
 * Codes follow the position, from 1 for "Solteiro(a)" to 5 for "Viúvo(a)", so reordering the list
 * changes their meaning.
 */
const listaEstadoCivil = ['Solteiro(a)', 'Casado(a)', 'União estável', 'Divorciado(a)', 'Viúvo(a)'].map((texto, index) => ({
  codigo: index + 1,
  texto,
}));

/** What people have told the bank about themselves or their company, as this screen shows it. */
export const ownData = ({ registration }: Customer): OwnData => ({
  nomeSocial: registration.socialName ?? '',
  codigoEstadoCivil: listaEstadoCivil.find(({ texto }) => texto === registration.maritalStatus)?.codigo ?? 1,
  textoProfissao: registration.profession ?? '',
  valorRendaMensal: registration.income ?? 0,
});

/**
 * Fields left out of the change keep their present values, because ownData is spread first.
 */
export function changeOwnData(customer: Customer, change: Partial<OwnData>) {
  const { nomeSocial, codigoEstadoCivil, textoProfissao, valorRendaMensal } = { ...ownData(customer), ...change };
  customer.registration = {
    ...customer.registration,
    socialName: nomeSocial,
    maritalStatus: listaEstadoCivil.find(({ codigo }) => codigo === codigoEstadoCivil)?.texto,
    profession: textoProfissao,
    income: valorRendaMensal,
  };
}

export const answers: Answer[] = [
  answer(findPersonalData, ({ customer, user }) => ({
    nomeCliente: user.name,
    cpf: user.cpf,
    dataNascimento: user.birthDate ?? '',
    nomeMae: user.mother ?? '',
    listaEstadoCivil,
    ...ownData(customer),
  })),
  answer(changePersonalData, ({ body, customer }) => {
    if (!listaEstadoCivil.some(({ codigo }) => codigo === body.codigoEstadoCivil)) throw refuse(422, 'Estado civil inválido');
    // Written as a negation so that NaN or a missing income is refused too.
    if (!(body.valorRendaMensal >= 0)) throw refuse(422, 'Renda inválida');
    changeOwnData(customer, body);
  }),
];
