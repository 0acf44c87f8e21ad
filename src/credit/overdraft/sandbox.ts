import { type Account, ANY, answer, cents, type MenuEntry, reais, refuse } from '@/sandbox';
import { flag } from '../shared/format';
import { changeOverdraftLimit, consultOverdraftLimit, type OverdraftData } from './operations';

export const menu: MenuEntry[] = [
  {
    group: 'Empréstimos',
    place: 60,
    text: 'Cheque especial',
    description: 'Ver e alterar o limite',
    screen: 'OverdraftLimit',
    kinds: ['PF', 'PJ'],
  },
];

const usedOf = ({ balance }: Account) => Math.max(-balance, 0);
const mostOf = ({ owner }: Account) => (owner.mode === 'PJ' ? 3_000_000 : 500_000);

const limitsOf = (account: Account): OverdraftData => ({
  indicadorExibicaoTela: 'S',
  indicadorPendencia: 'N',
  indicadorOferta: flag(account.overdraft < mostOf(account)),
  indicadorInterrupcaoTransacao: 'N',
  valorLimiteAtual: reais(account.overdraft),
  valorLimiteUtilizado: reais(usedOf(account)),
  valorLimiteMinimo: reais(usedOf(account)),
  valorLimiteMaximo: reais(mostOf(account)),
  percentualJuroMensal: 7.73,
});

export const answers = [
  answer(consultOverdraftLimit, ({ account }) => limitsOf(account)),
  answer(
    changeOverdraftLimit,
    ({ body, account, customer, password: _ }) => {
      const limit = cents(body.valorLimite);
      if (customer.device !== 'AUTORIZADO') throw refuse(403, 'Este celular ainda não pode alterar o limite');
      if (limit < usedOf(account)) throw refuse(422, 'O limite não pode ser menor que o valor em uso');
      if (limit > mostOf(account)) throw refuse(422, 'O valor passa do limite aprovado');
      account.overdraft = limit;
      return limitsOf(account);
    },
    { fields: { valorLimite: ANY } },
  ),
];
