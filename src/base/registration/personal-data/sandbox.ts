import { type Answer, answer, type Customer, refuse } from '@/sandbox';
import { changePersonalData, findPersonalData, type OwnData } from './operations';

const listaEstadoCivil = ['Solteiro(a)', 'Casado(a)', 'União estável', 'Divorciado(a)', 'Viúvo(a)'].map((texto, index) => ({
  codigo: index + 1,
  texto,
}));

/** What people have told the bank about themselves or their company. */
export const ownData = ({ records, registration: { maritalStatus, profession = '', income = 0 } }: Customer) =>
  records(
    'personal data',
    (): OwnData => ({
      nomeSocial: '',
      codigoEstadoCivil: listaEstadoCivil.find(({ texto }) => texto === maritalStatus)?.codigo ?? 1,
      textoProfissao: profession,
      valorRendaMensal: income,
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
