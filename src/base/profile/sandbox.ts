import { aboutLimits, forgetWishes, prepareGrant } from '@/cards/company/sandbox';
import { BASE_BUNDLE } from '@/core/bundles/names';
import { DateUtil } from '@/core/date';
import { type Pendency, requestHistory, requestPendencies } from '@/journeys/pendencies/operations';
import {
  ANY,
  answer,
  callOffOrder,
  cents,
  endedOrdersOf,
  type FeatureSandbox,
  formatCents,
  leaveUnsigned,
  type MenuEntry,
  PENDENCIES,
  refuse,
  type Unsigned,
  unsignedFor,
  waitingFor,
} from '@/sandbox';
import { requestCardAdvance } from './card-limit/operations';

const PAGE = 2;

const write = ({ number, title, amount, receiver, reference, since, credit }: Unsigned): Pendency => ({
  ...credit,
  numeroSequencialOperacaoPendente: number,
  textoOperacao: title,
  nomeFavorecido: receiver,
  textoReferencia: reference,
  valorOperacao: amount ? formatCents(amount) : undefined,
  timestampInclusao: DateUtil.format(since, 'YYYY-MM-DD-HH.mm.ss.SSS'),
});

export const operations: FeatureSandbox['operations'] = [
  { opr: PENDENCIES, rn: true, targetBundle: BASE_BUNDLE, target: 'PendingSignatures', loginRequired: true },
];

export const answers = [
  answer(requestPendencies, ({ customer, user }) => {
    const toSign = unsignedFor(customer, user);
    const signed = customer.unsigned.filter((order) => !toSign.includes(order));
    if (customer.unsigned.length === 0) throw refuse(422, 'Este cliente não possui pendências');
    return { listaPendencia: toSign.map(write), listaPendenciaAssinada: signed.map(write) };
  }),
  answer(requestHistory, ({ body: { pagina }, customer }) => {
    const ended = endedOrdersOf(customer);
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
    ({ body: { numeroSolicitacaoLimiteEmpresarial, valorLimiteSolicitado }, bank, asker, customer }) => {
      const reference = aboutLimits({ numeroSolicitacaoLimiteEmpresarial });
      // What was asked for before is part of this request.
      const former = waitingFor(customer, reference);
      if (former) former.callOff = undefined;
      callOffOrder(bank.clock, customer, former);
      leaveUnsigned(customer, {
        title: 'Cartões e limites',
        amount: cents(valorLimiteSolicitado),
        receiver: asker.name,
        reference,
        since: bank.clock.now(),
        ...prepareGrant(bank, customer),
        callOff: () => forgetWishes(customer),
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
