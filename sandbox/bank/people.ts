/*
 * Keeps the personal data of the sample customers and writes it onto them. One table has a
 * registration for each customer, the other a birthday and mother for each person by CPF;
 * registerPeople joins both with the customers, whose users must exist by then. Birthdays stay
 * text until ageOn works out an age from them. The data for newly registered customers is exported
 * separately.
 */
import { businesses } from '../businesses';
import { actAs } from './asking';
import type { Home, Registration, SampleCustomers, User } from './customers';
import { EMPLOYER } from './past/payroll';

// Who the sample customers are and where they live. Every feature takes it from here, so that a customer has the same address and
// the same birthday everywhere.

const BRASILIA = { textoMunicipioEndereco: 'Brasília', codigoMunicipio: 5_300_108, siglaUf: 'DF' };
const SAO_PAULO = { textoMunicipioEndereco: 'São Paulo', codigoMunicipio: 3_550_308, siglaUf: 'SP' };
const RIO_VERDE = { textoMunicipioEndereco: 'Rio Verde', codigoMunicipio: 5_218_805, siglaUf: 'GO' };

/**
 * Values of codigoTipoPropriedade. The helper below sets the first one, and a rented home has to
 * override it.
 */
const [OWN, RENTED] = [1, 2];

const at = (
  city: typeof BRASILIA,
  cep: number,
  textoBairro: string,
  textoLogradouro: string,
  textoComplemento: string,
): Home => ({
  numeroCep: cep,
  textoLogradouro,
  textoComplemento,
  textoBairro,
  codigoTipoPropriedade: OWN,
  dataInicioEndereco: '10.03.2019',
  ...city,
});

/** The bakery. */
const AURORA = '11222333000181';

const farm = 'Fazenda Boa Esperança';
/**
 * The override has to follow the spread, or OWN would win. Two customers share this object as
 * their home, so a change made in place shows for both.
 */
const marina = { ...at(BRASILIA, 70_297_410, 'Asa Sul', 'SQS 116 Bloco B', '304'), codigoTipoPropriedade: RENTED };

/** If new customers or companies weren't asked for their address, the bank has it from a public register. */
export const registeredHome = at(BRASILIA, 70_297_440, 'Asa Sul', 'SQS 116 Bloco E', '205');
/** Young customers are under age in whatever year the bank starts. */
const yearsAgo = (years: number) => new Date().getFullYear() - years;
/** Birthdays and mothers of new customers who weren't asked for them. */
export const registeredAdult = { birthDate: '10.03.1994', mother: 'Célia Reis' };
/**
 * A function, so the year is worked out at each call and not when the module loads. The person
 * turns 14 on the 21st of September of the current year and is 13 before that.
 */
export const registeredYouth = () => ({ birthDate: `21.09.${yearsAgo(14)}`, mother: 'Célia Reis' });
export const registeredOffice = at(BRASILIA, 70_040_010, 'Asa Sul', 'Setor Bancário Sul Quadra 1', '12, sala 401');

/**
 * The Record type requires an entry for each sample customer, so adding one without a registration
 * doesn't compile.
 */
const REGISTRATIONS: Record<keyof SampleCustomers, Registration> = {
  marina: {
    maritalStatus: 'Solteiro(a)',
    profession: 'Arquitetura e urbanismo',
    income: 8420,
    employer: businesses.studio.document,
    home: marina,
    work: at(SAO_PAULO, 1_310_100, 'Bela Vista', 'Avenida Paulista', '1200, conjunto 81'),
  },
  aurora: {
    profession: 'Padaria e confeitaria',
    income: 96_000,
    home: at(BRASILIA, 70_385_530, 'Asa Sul', 'CLS 112 Bloco C', '14'),
    work: at(BRASILIA, 71_200_100, 'Guará', 'Avenida dos Ipês Amarelos do Planalto Central', '4500, galpão B'),
  },
  rafael: {
    maritalStatus: 'Solteiro(a)',
    profession: 'Professor',
    income: 4100,
    employer: businesses.college.document,
    home: at(BRASILIA, 70_297_420, 'Asa Sul', 'SQS 116 Bloco C', '501'),
    work: at(SAO_PAULO, 1_310_100, 'Bela Vista', 'Avenida Paulista', '900'),
  },
  lia: { maritalStatus: 'Solteiro(a)', profession: 'Estudante', income: 0, home: marina },
  helena: {
    maritalStatus: 'Divorciado(a)',
    profession: 'Design',
    income: 16_000,
    home: at(SAO_PAULO, 5_409_000, 'Pinheiros', 'Rua Cardeal Arcoverde', '800, apartamento 61'),
  },
  otavio: {
    maritalStatus: 'Solteiro(a)',
    profession: 'Padeiro',
    income: 3180,
    employer: AURORA,
    home: at(BRASILIA, 70_297_430, 'Asa Sul', 'SQS 116 Bloco D', '102'),
  },
  bento: {
    maritalStatus: 'Casado(a)',
    profession: 'Professor',
    income: 5120,
    employer: businesses.college.document,
    isExposed: true,
    home: at(BRASILIA, 71_908_540, 'Águas Claras', 'Rua 12 Norte', '8'),
  },
  sebastiao: {
    maritalStatus: 'Viúvo(a)',
    profession: 'Produtor rural',
    income: 19_360,
    home: at(RIO_VERDE, 75_900_000, 'Zona rural', farm, '1, sede'),
  },
  dalva: {
    maritalStatus: 'Casado(a)',
    profession: 'Produtora rural',
    income: 3720,
    home: at(RIO_VERDE, 75_900_000, 'Zona rural', farm, '2'),
  },
  teresa: {
    maritalStatus: 'Solteiro(a)',
    profession: 'Bancária',
    income: 9800,
    employer: EMPLOYER.cnpj,
    home: at(BRASILIA, 70_297_400, 'Asa Sul', 'SQS 116 Bloco A', '302'),
  },
};

/** By CPF, because two customers can be the same family, and one customer several people. */
const PEOPLE: Record<string, Pick<User, 'birthDate' | 'mother'>> = {
  '12345678909': { birthDate: '14.08.1991', mother: 'Teresa Duarte Alves' },
  '98765432100': { birthDate: '03.02.1979', mother: 'Célia Ferreira Lopes' },
  '11144477735': { birthDate: '27.10.1985', mother: 'Ivone Rocha Pinto' },
  '22255588846': { birthDate: '19.06.1988', mother: 'Sônia Moreira Dias' },
  '33366699957': {
    // Object.assign reads this getter when registerPeople runs, and the user then holds plain text
    // with the year of that moment. In 2030 it gives 22.05.2015.
    get birthDate() {
      return `22.05.${yearsAgo(15)}`;
    },
    mother: 'Marina Duarte Alves',
  },
  '44477711107': { birthDate: '08.12.1984', mother: 'Regina Prado Costa' },
  '55588822200': { birthDate: '30.03.1989', mother: 'Lúcia Nunes Braga' },
  '66699911180': { birthDate: '11.09.1982', mother: 'Alice Siqueira Lima' },
  '77711122268': { birthDate: '05.01.1984', mother: 'Neusa Barros' },
  '88822244494': { birthDate: '17.07.1963', mother: 'Maria Teixeira Rocha' },
  '99933355503': { birthDate: '25.04.1992', mother: 'Rosa Teixeira Rocha' },
  '91929394900': { birthDate: '02.11.1980', mother: 'Nair Campos' },
};

/** In years, on that day. The birthday is "31.12.1990". */
export function ageOn(day: Date, birthDate = ''): number {
  // "31.12.1990" becomes 31, 12 and 1990. Without a birthday the year is undefined and the result
  // NaN, so both "under 18" and "18 or over" come out false.
  const [date, month, year] = birthDate.split('.').map(Number);
  // Months count from 0 in Date. The comparison is with midnight, so the whole birthday counts;
  // outside leap years, the 29th of February becomes the 1st of March.
  const hadBirthday = day >= new Date(day.getFullYear(), month - 1, date);
  // For a birthday on 31.12.1990, the 30th of December 2020 gives 2020 - 1990 - 1 = 29, and the
  // next day gives 30.
  return day.getFullYear() - year - (hadBirthday ? 0 : 1);
}

/** Clara lives with Bento. She hasn't told the bank her profession. */
const CLARA: Registration = { maritalStatus: 'Casado(a)', home: REGISTRATIONS.bento.home };

export function registerPeople(customers: SampleCustomers): void {
  for (const [name, customer] of Object.entries(customers)) {
    customer.registration = REGISTRATIONS[name as keyof SampleCustomers];
    // Object.assign ignores undefined, so a user whose CPF isn't in the table keeps what they had.
    for (const user of customer.users) Object.assign(user, PEOPLE[user.cpf]);
  }
  const { bento } = customers;
  // The loop writes one registration for each customer, but this one has two holders with
  // different data. The second holder's is therefore written while acting as them.
  actAs(bento.users[1], () => Object.assign(bento, { registration: CLARA }));
}
