import { endedPendenciesOf, mayConfirm } from '@/base/security/pending-signature/sandbox';
import { prepareGrant } from '@/cards/company/sandbox';
import { DateUtil } from '@/core/date';
import { Money } from '@/core/text';
import { ANY, answer, formatCents, leaveUnsigned, type MenuEntry, refuse, type Unsigned, unsignedFor } from '@/sandbox';
import { requestCardAdvance } from './card-limit/operations';
import { type Pendency, requestCheckTerms, requestHistory, requestPendencies } from './pendencies/operations';

const PAGE = 10;

const write = ({ number, title, amount, receiver, since, credit }: Unsigned): Pendency => ({
  ...credit,
  numeroSequencialOperacaoPendente: number,
  textoOperacao: title,
  nomeFavorecido: receiver,
  valorOperacao: amount ? formatCents(amount) : undefined,
  timestampInclusao: DateUtil.format(since, 'YYYY-MM-DD-HH.mm.ss.SSS'),
});

export const answers = [
  answer(requestPendencies, ({ customer, user }) => {
    const pendencies = unsignedFor(customer, user);
    if (pendencies.length === 0) throw refuse(422, 'Este cliente não possui pendências');
    return { listaPendencia: pendencies.map(write) };
  }),
  answer(requestCheckTerms, ({ customer }) => ({
    indicadorAutorizacaoClienteLocalizado: mayConfirm(customer) ? 'S' : 'N',
  })),
  answer(requestHistory, ({ body: { pagina }, customer }) => {
    const ended = endedPendenciesOf(customer);
    return {
      listaPendencia: ended.slice((pagina - 1) * PAGE, pagina * PAGE).map((pendency) => ({
        ...write(pendency),
        indicadorEstado: pendency.isSigned ? ('CONFIRMADA' as const) : ('CANCELADA' as const),
      })),
      proximaPagina: ended.length > pagina * PAGE ? pagina + 1 : undefined,
    };
  }),
  answer(
    requestCardAdvance,
    ({ body: { valorLimiteSolicitado }, bank, asker, customer }) => {
      const grant = prepareGrant(customer);
      leaveUnsigned(customer, {
        title: 'Limite para cartões',
        amount: Money.cents(valorLimiteSolicitado),
        receiver: asker.name,
        since: bank.clock.now(),
        carryOut: () => grant(bank.clock.now()),
      });
    },
    { fields: { numeroSolicitacaoLimiteEmpresarial: ANY, valorLimiteSolicitado: ANY } },
  ),
];

export const parameters = { PND_ENABLE_BADGE: 'S' };
export const pilots = ['PND_SHOW_BADGE', 'FLUXO_PND_REACT', 'MEU_PERFIL', 'APP_NAME_REACT_PASSWORD_CENTRAL'];

export const menu: MenuEntry[] = [
  {
    group: 'Conta e extrato',
    place: 30,
    text: 'Pendências',
    screen: 'PendingSignatures',
    description: 'O que espera sua confirmação',
  },
];
