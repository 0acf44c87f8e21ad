import { type Answer, answer, type Customer, refuse } from '@/sandbox';
import { changePersonalData, findPersonalData, type OwnData } from './operations';

const listaEstadoCivil = ['Solteiro(a)', 'Casado(a)', 'União estável', 'Divorciado(a)', 'Viúvo(a)'].map((texto, index) => ({
  codigo: index + 1,
  texto,
}));

export const ownData = ({ records, registration }: Customer) =>
  records(
    'personal data',
    (): OwnData => ({
      nomeSocial: '',
      codigoEstadoCivil: listaEstadoCivil.find(({ texto }) => texto === registration.maritalStatus)?.codigo ?? 1,
      textoProfissao: registration.profession ?? '',
      valorRendaMensal: registration.income ?? 0,
    }),
  );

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
    if (!(body.valorRendaMensal >= 0)) throw refuse(422, 'Renda inválida');
    Object.assign(ownData(customer), body);
  }),
];
