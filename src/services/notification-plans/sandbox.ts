import { DateUtil } from '@/core/date';
import { type Account, ANY, answer, type Bank, type Customer, formatCents, type MenuEntry, refuse } from '@/sandbox';
import * as operations from './operations';
import { readPhone } from './phone';

const plans = [
  { id: 'ESSENCIAL', title: 'Plano Essencial', price: 390, description: 'Compras no cartão e saques.' },
  { id: 'COMPLETO', title: 'Plano Completo', price: 690, description: 'Tudo do Essencial, mais Pix, transferências e boletos.' },
  { id: 'TOTAL', title: 'Plano Total', price: 990, description: 'Todos os avisos, e o saldo toda manhã.' },
];

/** A plan includes the first ones, how many depends on the plan. */
const services = ['Compras no cartão', 'Saques', 'Pix', 'Transferências', 'Boletos pagos', 'Saldo do dia'];
const reach: Record<string, number> = { ESSENCIAL: 2, COMPLETO: 5, TOTAL: 6 };

interface Contract {
  phone: operations.Phone;
  plan: string;
  off: Set<number>;
  callOff?(): void;
}

/** Marina has one phone with a plan, the bakery has two. The other sample customers have none. */
const contractsOf = (bank: Bank, customer: Customer) =>
  customer.records('paid notices', () => {
    const { marina, aurora } = bank.customers;
    const phones = customer === marina ? ['(61)99999-0000'] : customer === aurora ? ['(61)99888-1001', '(61)99888-1002'] : [];
    return phones.map((text): Contract => {
      const contract: Contract = { phone: readPhone(text) as operations.Phone, plan: 'ESSENCIAL', off: new Set() };
      planCharge(bank, customer.accounts[0], contract);
      return contract;
    });
  });

export const noticePhones = (bank: Bank, customer: Customer) => contractsOf(bank, customer).map(({ phone }) => phone);

const chargeOf = ({ plan }: Contract) => ({
  amount: plans.find(({ id }) => id === plan)?.price ?? 0,
  description: 'Avisos por SMS',
});

/** Schedules the next fee. The price depends on the plan on that day. */
function planCharge(bank: Bank, from: Account, contract: Contract) {
  contract.callOff?.();
  const date = DateUtil.addDays(bank.clock.now(), 30);
  const onEnd = (ending: string) => ending !== 'cancelled' && planCharge(bank, from, contract);
  contract.callOff = bank.schedule({ from, date, onEnd, ...chargeOf(contract) }).cancel;
}

function find(bank: Bank, customer: Customer, DDD: string, number: string): Contract {
  const contract = contractsOf(bank, customer).find(({ phone }) => phone.DDD === DDD && phone.number === number);
  if (!contract) throw refuse(422, 'Este telefone não tem plano de avisos');
  return contract;
}

function checkPlan(plan: string) {
  if (!(plan in reach)) throw refuse(422, 'Este plano não existe mais');
}

const ofPhone = { fields: { DDD: ANY, number: ANY } };

export const answers = [
  answer(operations.listPlans, () => ({
    listaPlano: plans.map(({ price, ...plan }) => ({
      ...plan,
      value: `R$ ${formatCents(price)}`,
      firstPayment: 'Hoje',
      paymentPeriodicity: 'Todo mês',
    })),
  })),
  answer(
    operations.findPhonePlan,
    ({ body, bank, customer }) => {
      const { plan, off } = find(bank, customer, body.DDD, body.number);
      return {
        idPlano: plan,
        nomePlano: plans.find(({ id }) => id === plan)?.title ?? '',
        listaServico: services.slice(0, reach[plan]).map(
          (nomeServico, codigoServico): operations.Service => ({
            codigoServico,
            nomeServico,
            indicadorServicoSelecionado: codigoServico === 0 ? 'I' : off.has(codigoServico) ? 'N' : 'S',
          }),
        ),
      };
    },
    ofPhone,
  ),
  answer(
    operations.joinPlan,
    ({ body, bank, customer, account, password: _ }) => {
      const contracts = contractsOf(bank, customer);
      checkPlan(body.idPlano);
      if (contracts.some(({ phone }) => phone.DDD === body.DDD && phone.number === body.number)) {
        throw refuse(422, 'Este telefone já tem um plano de avisos');
      }
      const numberWithMask = `(${body.DDD})${body.number.slice(0, -4)}-${body.number.slice(-4)}`;
      const contract: Contract = {
        phone: { DDD: body.DDD, number: body.number, numberWithMask },
        plan: body.idPlano,
        off: new Set(),
      };
      bank.move({ from: account, ...chargeOf(contract) });
      contracts.push(contract);
      planCharge(bank, account, contract);
    },
    ofPhone,
  ),
  answer(
    operations.changePlan,
    ({ body, bank, customer, account, password: _ }) => {
      const contract = find(bank, customer, body.DDD, body.number);
      checkPlan(body.idPlano);
      if (contract.plan === body.idPlano) throw refuse(422, 'Você já tem este plano');
      bank.move({ from: account, ...chargeOf({ ...contract, plan: body.idPlano }) });
      contract.plan = body.idPlano;
      planCharge(bank, account, contract);
    },
    ofPhone,
  ),
  answer(
    operations.saveServices,
    ({ body, bank, customer }) => {
      const contract = find(bank, customer, body.DDD, body.number);
      contract.off = new Set([...services.keys()].filter((code) => !body.codigosServico.includes(code)));
    },
    ofPhone,
  ),
  answer(
    operations.executeCancelPlan,
    ({ body, bank, customer, password: _ }) => {
      const { codigoDiscagemDiretaDistanciaTelefone: DDD, numeroLinhaTelefone: number } = body;
      const contract = find(bank, customer, DDD, number);
      contract.callOff?.();
      const contracts = contractsOf(bank, customer);
      contracts.splice(contracts.indexOf(contract), 1);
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
