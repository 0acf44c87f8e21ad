import { type Answer, answer, type Customer, refuse } from '@/sandbox';
import { changePersonalData, findPersonalData, type OwnData } from './operations';

const listaEstadoCivil = ['Solteiro(a)', 'Casado(a)', 'União estável', 'Divorciado(a)', 'Viúvo(a)'].map((texto, index) => ({
  codigo: index + 1,
  texto,
}));

export const ownData = ({ records, mode }: Customer) =>
  records(
    'personal data',
    (): OwnData => ({
      nomeSocial: '',
      codigoEstadoCivil: 1,
      textoProfissao: mode === 'PJ' ? 'Padaria e confeitaria' : 'Arquitetura e urbanismo',
      valorRendaMensal: mode === 'PJ' ? 96_000 : 8420,
    }),
  );

export const answers: Answer[] = [
  answer(findPersonalData, ({ customer, user }) => ({
    nomeCliente: user.name,
    cpf: user.cpf,
    dataNascimento: '14.08.1991',
    nomeMae: `Teresa ${user.name.split(' ').slice(1).join(' ')}`,
    listaEstadoCivil,
    ...ownData(customer),
  })),
  answer(changePersonalData, ({ body, customer }) => {
    if (!listaEstadoCivil.some(({ codigo }) => codigo === body.codigoEstadoCivil)) throw refuse(422, 'Estado civil inválido');
    if (!(body.valorRendaMensal >= 0)) throw refuse(422, 'Renda inválida');
    Object.assign(ownData(customer), body);
  }),
];
