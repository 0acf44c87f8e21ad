import { type Answer, answer, type Customer, refuse } from '@/sandbox';
import { changePersonalData, findPersonalData, type OwnData } from './operations';

const listaEstadoCivil = ['Solteiro(a)', 'Casado(a)', 'União estável', 'Divorciado(a)', 'Viúvo(a)'].map((texto, index) => ({
  codigo: index + 1,
  texto,
}));

const sampleOf = (mode: Customer['mode']): NonNullable<Customer['registration']> =>
  mode === 'PJ'
    ? { profession: 'Padaria e confeitaria', income: 96_000 }
    : { profession: 'Arquitetura e urbanismo', income: 8420 };

export const ownData = ({ records, mode, registration = sampleOf(mode) }: Customer) =>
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
    dataNascimento: customer.registration?.birthDate ?? '14.08.1991',
    nomeMae: customer.registration?.mother ?? `Teresa ${user.name.split(' ').slice(1).join(' ')}`,
    listaEstadoCivil,
    ...ownData(customer),
  })),
  answer(changePersonalData, ({ body, customer }) => {
    if (!listaEstadoCivil.some(({ codigo }) => codigo === body.codigoEstadoCivil)) throw refuse(422, 'Estado civil inválido');
    if (!(body.valorRendaMensal >= 0)) throw refuse(422, 'Renda inválida');
    Object.assign(ownData(customer), body);
  }),
];
