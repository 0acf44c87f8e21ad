/*
 * Plays the bank's side of the investor registration for the sandbox. A record per customer holds
 * the declared data and the date until which they are valid, and the check merely compares that
 * date with the bank's clock. Occupation and income live in the personal data instead, so reading
 * joins both sources and saving splits them again.
 */
import { changeOwnData, ownData } from '@/base/registration/personal-data/sandbox';
import { shift } from '@/core/date/shift';
import { ANY, addUp, answer, type Bank, type Customer, type MenuEntry, reais, refuse, wireDay } from '@/sandbox';
import { employerTypeOf } from './employer';
import { type Declaration, findDeclaration, saveDeclaration, validateICVMRequest } from './operations';

const MONTHS_VALID = 24;

/**
 * Adds up the balances of all accounts and investments, as a first value for the customer's
 * wealth.
 */
const savedBy = ({ accounts, investments }: Customer) => addUp([...accounts, ...investments].map(({ balance }) => balance));

/** The bakery's registration is out of date. Occupation and income come from the personal data. */
export const declarationOf = (customer: Customer, { clock }: Bank) =>
  customer.records('investor declaration', () => {
    const isCompany = customer.mode === 'PJ';
    const { employer, isExposed } = customer.registration;
    const declared: Omit<Declaration, 'textoOcupacao' | 'valorRendaMensal'> = {
      valorPatrimonio: Math.floor(reais(savedBy(customer))),
      empregador: isCompany ? undefined : employer ? { tipo: '1', identificador: employer } : { tipo: '5', identificador: '' },
      indicadorPessoaPoliticamenteExposta: isExposed ? 'S' : 'N',
    };
    // For a company that isn't a newcomer, the validity ended two months ago. Everyone else starts
    // with 24 months left.
    return { declared, until: shift(clock.now(), isCompany && !customer.isNewcomer ? -2 : MONTHS_VALID, 'M') };
  });

export const answers = [
  answer(validateICVMRequest, ({ customer, bank }) => ({
    indicadorCadastroAtualizado: declarationOf(customer, bank).until > bank.clock.now(),
  })),
  answer(findDeclaration, ({ customer, bank }) => {
    const { textoProfissao, valorRendaMensal } = ownData(customer);
    return { textoOcupacao: textoProfissao, valorRendaMensal, ...declarationOf(customer, bank).declared };
  }),
  answer(
    saveDeclaration,
    ({ body, customer, bank }) => {
      // Takes out the two fields that belong to the personal data, so that the record never holds
      // a second copy of them.
      const { textoOcupacao, valorRendaMensal, ...declared } = body;
      // Comes before any change, so a refused declaration leaves both the personal data and the
      // record untouched. Types "5" and "6" need no number and pass.
      if (employerTypeOf(body)?.document && !body.empregador?.identificador)
        throw refuse(422, 'Informe o documento do empregador');
      const until = shift(bank.clock.now(), MONTHS_VALID, 'M');
      changeOwnData(customer, { textoProfissao: textoOcupacao, valorRendaMensal });
      // Replaces the declared data as a whole instead of merging them, and starts a new period of
      // 24 months from now.
      Object.assign(declarationOf(customer, bank), { declared, until });
      return { dataValidadeCadastro: wireDay(until) };
    },
    { fields: { textoOcupacao: ANY, valorRendaMensal: ANY, valorPatrimonio: ANY } },
  ),
];

const registration = { group: 'Investimentos', text: 'Cadastro de investidor', screen: 'ICVMDetail' } as const;

/**
 * Both entries open the same screen, and differ in the kind of customer and the description.
 */
export const menu: MenuEntry[] = [
  { ...registration, kinds: ['PF'], description: 'Renda, patrimônio e empregador' },
  { ...registration, kinds: ['PJ'], description: 'Atividade, faturamento e patrimônio' },
];
