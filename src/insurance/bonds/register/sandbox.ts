/*
 * Holds what several bond answers need: finding a customer's bond, keeping its history of
 * requests, and the texts and documents with the conditions. Lookups throw a refusal instead of
 * returning nothing, so callers can use the bond at once.
 */
import { countOf } from '@/core/text';
import { type Bank, type bonds, type Customer, dayText, drawPdf, reais, refuse } from '@/sandbox';
import { BONDS_TAB, type Plan } from '../records';

// What the screens about bonds share. The bonds themselves are part of the customer.

type Bond = bonds.Bond;

/**
 * Worked out from the id, so it needs no storing and stays the same. Id 200 gives 1583800, of
 * which the last six digits are kept: '583800'. Id 1 is filled up to '007919'.
 */
export const luckyNumber = ({ id }: Bond) => String((id * 7919) % 1_000_000).padStart(6, '0');

/** The summary of a customer's bonds for the home screen. */
export function bondsCard({ bonds }: Customer) {
  const { length } = bonds.filter(({ ended }) => !ended);
  const description = countOf(length, 'título');
  // Without an active bond the list is empty, so there is no card that says zero.
  return length ? [{ title: 'Capitalização', activeTab: BONDS_TAB, description }] : [];
}

export function findBond({ bonds }: Customer, id: unknown): Bond {
  // Ids may arrive as text or number. A missing one becomes NaN, which equals nothing, and ends in
  // the 404.
  const bond = bonds.find((each) => each.id === Number(id));
  if (!bond) throw refuse(404, 'Título não encontrado');
  return bond;
}

/**
 * For orders that change a bond. An unknown id gives 404, an ended bond 422.
 */
export function findActiveBond(customer: Customer, id: unknown): Bond {
  const bond = findBond(customer, id);
  if (bond.ended) throw refuse(422, 'Este título já foi encerrado');
  return bond;
}

/** Adds a request to the bond's history, and returns the server's answer. */
export function record(bank: Bank, bond: Bond, textoTipoSolicitacao: string, amount?: number, codigoDestino?: number) {
  // Converts to reais, but leaves a missing amount undefined.
  const valor = amount && reais(amount);
  // Added at the front, so the newest request comes first.
  bond.requests.unshift({
    textoTipoSolicitacao,
    dataSolicitacao: dayText(bank.clock.now()),
    navegavel: Boolean(amount),
    valor,
    codigoDestino,
  });
  // The length already includes the new request: the third one of bond 12 gets '12-3'.
  return { numeroProtocolo: `${bond.id}-${bond.requests.length}`, valor };
}

export const REDEMPTION_RULE = [
  'No fim do prazo você pode resgatar tudo o que guardou. Antes disso, recebe 90%. Nos primeiros 7 dias, pode cancelar sem custo.',
  'Títulos mensais são renovados: no fim do prazo começa outro, com a mesma parcela, se você não desistir antes.',
].join(' ');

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
      { heading: 'Resgate e renovação' },
      { text: REDEMPTION_RULE },
    ],
  }),
});
