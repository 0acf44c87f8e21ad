import { shift } from '@/core/date/shift';
import { countOf } from '@/core/text';
import {
  type Account,
  type Bank,
  type Card,
  type Customer,
  cents,
  dayText,
  drawPdf,
  type Purchase,
  Refusal,
  reais,
  refuse,
} from '@/sandbox';
import { BONDS_TAB, type Plan, type TitleRequest } from '../records';

// The plans and the customers' bonds in the sandbox. A bond's amounts are in cents.

export const TERMS = { monthly: [36, 48, 60], single: [12, 24] };

const plansOf = (terms: number[], values: number[], indicadorPagamentoUnico: boolean): Plan[] =>
  terms.flatMap((valorPrazoPagamento) =>
    values.map((valorParcela, place) => {
      const code = valorPrazoPagamento * 10 + place;
      return {
        codigoPlano: code,
        codigoItemComercializacao: code,
        codigoIdentificacaoTitulo: code,
        nomePlanoReduzido: indicadorPagamentoUnico ? 'TALLIR ÚNICO' : 'TALLIR MENSAL',
        nomeDocumento: `condicoes-${code}`,
        valorParcela,
        valorPrazoPagamento,
        indicadorPagamentoUnico,
      };
    }),
  );

export const MONTHLY_PLANS = plansOf(TERMS.monthly, [30, 59.9, 100], false);
export const SINGLE_PLANS = plansOf(TERMS.single, [500, 1000, 1500], true);

export function findPlan(code: unknown): Plan {
  const plan = [...MONTHLY_PLANS, ...SINGLE_PLANS].find(({ codigoPlano }) => codigoPlano === Number(code));
  if (!plan) throw refuse(404, 'Plano não encontrado');
  return plan;
}

export interface Bond {
  id: number;
  plan: Plan;
  starts: Date;
  saved: number;
  /** `elsewhere` is the name of another bank's card. In that case, no money is moved in the sandbox. */
  payer: { account?: Account; card?: Card; day?: number; elsewhere?: string };
  /** The last instalment charged to a card. */
  charged?: Purchase;
  renews: boolean;
  /** How it was ended, if it was. */
  ended?: string;
  requests: TitleRequest[];
  /** Cancels the scheduled next instalment. */
  callOff?(): void;
}

export const endOf = ({ starts, plan }: Bond) => shift(starts, plan.valorPrazoPagamento, 'M');
export const luckyNumber = ({ id }: Bond) => String((id * 7919) % 1_000_000).padStart(6, '0');
export const isMature = (bank: Bank, bond: Bond) => endOf(bond) <= bank.clock.now();
export const redeemable = (bank: Bank, bond: Bond) => (isMature(bank, bond) ? bond.saved : Math.round(bond.saved * 0.9));

export function newBond(id: number, plan: Plan, starts: Date, saved: number, payer: Bond['payer']): Bond {
  const requests = [{ textoTipoSolicitacao: 'Contratação', dataSolicitacao: dayText(starts), navegavel: false }];
  return { id, plan, starts, saved, payer, renews: !plan.indicadorPagamentoUnico, requests };
}

export const bondsOf = (bank: Bank, customer: Customer) =>
  customer.records('bonds', (): Bond[] => {
    if (customer !== bank.customers.marina) return [];
    const ago = (months: number) => shift(bank.clock.now(), -months, 'M');
    const payer = { account: customer.accounts[0] };
    return [
      newBond(700_101, findPlan(360), ago(35), 108_000, payer),
      newBond(700_102, findPlan(122), ago(13), 150_050, payer),
      newBond(700_103, findPlan(120), ago(12), 50_000, payer),
    ];
  });

/** The summary of a customer's bonds for the home screen. */
export function bondsCard(bank: Bank, customer: Customer) {
  const { length } = bondsOf(bank, customer).filter(({ ended }) => !ended);
  const description = countOf(length, 'título ativo', 'títulos ativos');
  return length ? [{ title: 'Capitalização', activeTab: BONDS_TAB, description, isOwned: true }] : [];
}

export const nextNumber = (bank: Bank) => ++bank.records('bond numbers', () => ({ last: 700_200 })).last;

export function findBond(bank: Bank, customer: Customer, id: unknown): Bond {
  const bond = bondsOf(bank, customer).find((each) => each.id === Number(id));
  if (!bond) throw refuse(404, 'Título não encontrado');
  return bond;
}

export function findActiveBond(bank: Bank, customer: Customer, id: unknown): Bond {
  const bond = findBond(bank, customer, id);
  if (bond.ended) throw refuse(422, 'Este título já foi encerrado');
  return bond;
}

/** Adds a request to the bond's history, and returns the server's answer. */
export function record(bank: Bank, bond: Bond, textoTipoSolicitacao: string, amount?: number, codigoDestino?: number) {
  const valor = amount && reais(amount);
  bond.requests.unshift({
    textoTipoSolicitacao,
    dataSolicitacao: dayText(bank.clock.now()),
    navegavel: Boolean(amount),
    valor,
    codigoDestino,
  });
  return { numeroProtocolo: `${bond.id}-${bond.requests.length}`, valor };
}

export function endBond(bond: Bond, how: string): void {
  bond.callOff?.();
  Object.assign(bond, { ended: how, saved: 0, renews: false });
}

const instalmentOf = ({ plan }: Bond) => ({ amount: cents(plan.valorParcela), description: 'Título de capitalização' });

export function collect(bank: Bank, bond: Bond): void {
  const { card, account, elsewhere } = bond.payer;
  if (card) bond.charged = bank.charge({ card, ...instalmentOf(bond) });
  else if (!elsewhere) bank.move({ from: account, counterpart: 'Tallir', ...instalmentOf(bond) });
  bond.saved += instalmentOf(bond).amount;
}

/** Instalments paid from an account appear among its future entries. Unpaid ones are skipped. */
export function planInstalment(bank: Bank, bond: Bond, month = 1): void {
  if (bond.plan.indicadorPagamentoUnico || month >= bond.plan.valorPrazoPagamento) return;
  const { card, account, day, elsewhere } = bond.payer;
  const date = shift(bond.starts, month, 'M');
  if (day) date.setDate(day);
  if (card || elsewhere) {
    bond.callOff = bank.clock.at(date, () => {
      try {
        collect(bank, bond);
      } catch (problem) {
        if (!(problem instanceof Refusal)) throw problem;
      }
      planInstalment(bank, bond, month + 1);
    });
    return;
  }
  const onEnd = (ending: string) => {
    if (ending === 'done') bond.saved += instalmentOf(bond).amount;
    if (!bond.ended && ending !== 'cancelled') planInstalment(bank, bond, month + 1);
  };
  bond.callOff = bank.schedule({ from: account, counterpart: 'Tallir', date, onEnd, ...instalmentOf(bond) }).cancel;
}

export const REDEMPTION_RULE =
  'No fim do prazo você recebe tudo o que guardou. Antes disso, recebe 90%. Nos primeiros 7 dias, pode cancelar sem custo.';

export const conditionsOf = async (bank: Bank, plan: Plan) => ({
  conteudo: await drawPdf({
    title: 'Condições gerais',
    issuedAt: bank.clock.now(),
    blocks: [
      {
        facts: [
          { label: 'Plano', value: plan.nomePlanoReduzido },
          { label: 'Prazo', value: `${plan.valorPrazoPagamento} meses` },
        ],
      },
      { heading: 'Resgate' },
      { text: REDEMPTION_RULE },
    ],
  }),
});
