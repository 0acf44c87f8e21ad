import { type Answer, answer, type Customer, refuse, type User } from '@/sandbox';
import { changePersonalData, findPersonalData, type OwnData } from './operations';

const listaEstadoCivil = ['Solteiro(a)', 'Casado(a)', 'União estável', 'Divorciado(a)', 'Viúvo(a)'].map((texto, index) => ({
  codigo: index + 1,
  texto,
}));

/** What people have told the bank about themselves or their company. The account's registration is about its first holder. */
export function ownData({ records, registration, mode, users }: Customer, user: User) {
  const place = mode === 'PJ' ? 0 : users.indexOf(user);
  const { maritalStatus, profession = '', income = 0 } = place > 0 ? { maritalStatus: registration.maritalStatus } : registration;
  return records(
    `personal data ${place}`,
    (): OwnData => ({
      nomeSocial: '',
      codigoEstadoCivil: listaEstadoCivil.find(({ texto }) => texto === maritalStatus)?.codigo ?? 1,
      textoProfissao: profession,
      valorRendaMensal: income,
    }),
  );
}

export const answers: Answer[] = [
  answer(findPersonalData, ({ customer, user }) => ({
    nomeCliente: user.name,
    cpf: user.cpf,
    dataNascimento: user.birthDate ?? '',
    nomeMae: user.mother ?? '',
    listaEstadoCivil,
    ...ownData(customer, user),
  })),
  answer(changePersonalData, ({ body, customer, user }) => {
    if (!listaEstadoCivil.some(({ codigo }) => codigo === body.codigoEstadoCivil)) throw refuse(422, 'Estado civil inválido');
    if (!(body.valorRendaMensal >= 0)) throw refuse(422, 'Renda inválida');
    Object.assign(ownData(customer, user), body);
  }),
];
