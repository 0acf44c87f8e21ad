/*
 * Plays the bank's side of the notification plans. The contracts live in the customer's
 * noticePlans, which the answers read and change in place, so a later request sees what an earlier
 * one did. Requests that break a rule are refused with 422 before any money moves or a contract
 * changes.
 */
import {
  ANY,
  answer,
  type Customer,
  formatCents,
  type MenuEntry,
  type NoticePlan,
  noticeFee,
  noticePlans,
  planNoticeFee,
  refuse,
  sendNotices,
} from '@/sandbox';
import * as operations from './operations';

/** A plan includes the first ones, how many depends on the plan. */
const services = ['Compras no cartão', 'Saques', 'Pix', 'Transferências', 'Boletos pagos', 'Saldo do dia'];
/**
 * How many services a plan includes, counted from the start of the list: ESSENCIAL has the first
 * two, COMPLETO lacks only "Saldo do dia", TOTAL has all six. The keys are also the plans that
 * checkPlan accepts.
 */
const reach: Record<string, number> = { ESSENCIAL: 2, COMPLETO: 5, TOTAL: 6 };

export const noticePhones = (customer: Customer): operations.Phone[] => customer.noticePlans.map(({ phone }) => phone);

/**
 * Both parts of the number must match. It throws instead of returning nothing, so callers can use
 * the contract at once, and they get the customer's own object, not a copy.
 */
function find(customer: Customer, DDD: string, number: string): NoticePlan {
  const contract = customer.noticePlans.find(({ phone }) => phone.DDD === DDD && phone.number === number);
  if (!contract) throw refuse(422, 'Este telefone não tem plano de avisos');
  return contract;
}

function checkPlan(plan: string) {
  if (!(plan in reach)) throw refuse(422, 'Este plano não existe mais');
}

/**
 * Shared by the four operations that send the phone as DDD and number. Cancelling uses longer
 * names and lists its own fields.
 */
const ofPhone = { fields: { DDD: ANY, number: ANY } };

export const answers = [
  answer(operations.listPlans, () => ({
    listaPlano: noticePlans.map(({ price, ...plan }) => ({
      ...plan,
      value: `R$ ${formatCents(price)}`,
      firstPayment: 'Hoje',
      paymentPeriodicity: 'Todo mês',
    })),
  })),
  answer(
    operations.findPhonePlan,
    ({ body, customer }) => {
      // A service's code is its position in the list, so reordering the list would change what the
      // codes in off mean. COMPLETO with code 2 in off returns five services, of which only Pix
      // has "N".
      const { plan, off } = find(customer, body.DDD, body.number);
      return {
        idPlano: plan,
        nomePlano: noticePlans.find(({ id }) => id === plan)?.title ?? '',
        listaServico: services.slice(0, reach[plan]).map(
          (nomeServico, codigoServico): operations.Service => ({
            codigoServico,
            nomeServico,
            indicadorServicoSelecionado: off.has(codigoServico) ? 'N' : 'S',
          }),
        ),
      };
    },
    ofPhone,
  ),
  answer(
    operations.joinPlan,
    ({ body, bank, customer, account }) => {
      checkPlan(body.idPlano);
      if (customer.noticePlans.some(({ phone }) => phone.DDD === body.DDD && phone.number === body.number)) {
        throw refuse(422, 'Este telefone já tem um plano de avisos');
      }
      bank.move({ from: account, ...noticeFee({ plan: body.idPlano }) });
      sendNotices(bank, customer, body, body.idPlano);
    },
    ofPhone,
  ),
  answer(
    operations.changePlan,
    ({ body, bank, customer, account }) => {
      // The new plan's fee is taken at once. The contract must have its new plan before
      // planNoticeFee receives it.
      const contract = find(customer, body.DDD, body.number);
      checkPlan(body.idPlano);
      if (contract.plan === body.idPlano) throw refuse(422, 'Você já tem este plano');
      bank.move({ from: account, ...noticeFee({ plan: body.idPlano }) });
      contract.plan = body.idPlano;
      planNoticeFee(bank, customer, contract);
    },
    ofPhone,
  ),
  answer(
    operations.saveServices,
    ({ body, customer }) => {
      const contract = find(customer, body.DDD, body.number);
      // The request lists the wanted services, but the contract keeps the unwanted ones: codes 0
      // and 2 leave 1, 3, 4 and 5 in off, including those that the plan doesn't reach.
      contract.off = new Set([...services.keys()].filter((code) => !body.codigosServico.includes(code)));
    },
    ofPhone,
  ),
  answer(
    operations.executeCancelPlan,
    ({ body, customer }) => {
      const { codigoDiscagemDiretaDistanciaTelefone: DDD, numeroLinhaTelefone: number } = body;
      const contract = find(customer, DDD, number);
      // The charge is cancelled along with the contract, or it would outlive the plan. Since find
      // returns the list's own element, indexOf always finds it.
      contract.charge?.cancel();
      customer.noticePlans.splice(customer.noticePlans.indexOf(contract), 1);
    },
    {
      fields: {
        nomePrograma: 'TRIBUTO1',
        codigoServico: 1,
        codigoIdentificacaoCanalAtendimento: '20',
        numeroTitular: ANY,
        codigoEstadoContrato: 106,
      },
    },
  ),
];

export const menu: MenuEntry[] = [
  {
    group: 'Serviços',
    text: 'Avisos por SMS',
    description: 'Compras, saques e Pix no seu celular',
    screen: 'NotificationPlans',
    kinds: ['PF', 'PJ'],
  },
];
