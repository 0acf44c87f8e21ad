/*
 * Answers the menu and periodicity requests in the sandbox bank, and keeps the record of changes
 * that each endorsement adds to through `done`. That record comes back as the history below the
 * menu. Listing the periodicities notes the open premiums in the session, and the update checks
 * them again before it changes any amount, so the list has to be requested first.
 */
import {
  type Answer,
  addUp,
  answer,
  type Bank,
  type Customer,
  checkTold,
  dayText,
  noteTold,
  numberFor,
  openDues,
  type Policy,
  reais,
  refuse,
} from '@/sandbox';
import { writePremiums } from '../kit/texts';
import { findPaidPolicy } from '../policies/sandbox';
import type { WireItem } from '../quote/served/template';
import { fetchEndorsementMenu, listPeriodicities, updatePaymentPeriodicity } from './operations';

interface Change {
  policy: number;
  what: string;
  on: Date;
  protocol: number;
}
/**
 * `done` pushes into the returned array, so this has to be the customer's own list and not a copy.
 */
export const changesOf = (customer: Customer) => customer.records('policy changes', (): Change[] => []);

/** Records a change, and returns the message for the customer. */
export function done({ bank, customer }: { bank: Bank; customer: Customer }, policy: Policy, what: string, mensagem: string) {
  // The number is drawn from the bank, not from the customer, so two customers never share a
  // protocol.
  const protocol = numberFor(bank, 'policy change', 7_000_000);
  changesOf(customer).push({ policy: policy.id, what, on: bank.clock.now(), protocol });
  return { mensagem, protocolo: protocol };
}

/** The entries of each menu. Only the newer menus can cancel life insurance. The others refer to the insurer's staff. */
function rowsOf({ group }: Policy, menu: string): WireItem[] {
  // Names such as "PolicyDataScreen" are keys of `endorsementScreens`. Renaming one there without
  // changing it here leaves an entry that leads nowhere.
  const to = (titulo: string, descricao: string, icone: string, destino: string, parametros = {}): WireItem => ({
    titulo,
    descricao,
    icone,
    acao: { tipo: 'navigation', destino, parametros },
  });
  const data = to('Dados cadastrais', 'E-mail, telefone e endereço', 'ui-user', 'PolicyDataScreen');
  const parties = to('Beneficiários', 'Quem recebe em caso de sinistro', 'ui-fave', 'InsuredPartiesScreen');
  const help = to('Cancelar seguro', 'Fale com a seguradora', 'ui-phone', 'ContactUs', { produto: group });
  const cancel = (screen: string) => to('Cancelar seguro', 'A proteção acaba no mesmo dia', 'ui-delete', screen);
  const property = to('Dados do imóvel', 'Tipo, uso e proteção', 'ui-home', 'InsuranceWizardEntry', { journey: 'imovel' });
  if (group === 'residencial') return [data, property, parties, cancel('InsuranceCancellationScreen')];
  if (group !== 'vida') return [data, parties, cancel('InsuranceCancellationScreen')];
  return [
    data,
    to('Beneficiários', 'Quem recebe, e quanto', 'ui-fave', 'LifeBeneficiariesEndorsement'),
    to('Periodicidade do pagamento', 'À vista ou mês a mês', 'ui-calendar', 'PeriodicityScreen'),
    menu === 'vida' ? help : cancel('LifeCancellationScreen'),
  ];
}

/** The changes made so far, newest first, and the policy's current state. */
function historyOf(customer: Customer, { id }: Policy): WireItem[] {
  // The record covers all the customer's policies, so it is narrowed to this one. Without changes
  // even the heading is left out.
  const made = changesOf(customer).filter(({ policy }) => policy === id);
  if (made.length === 0) return [];
  const changes = made.map(({ what, on, protocol }) => ({
    titulo: what,
    descricao: `Protocolo ${protocol}`,
    tituloDireita: dayText(on),
  }));
  const document: WireItem = {
    titulo: 'Baixar apólice atualizada',
    acao: { tipo: 'download', parametros: `tipo=APOLICE&propostaId=${id}` },
  };
  // `reverse` works in place, which does no harm as `changes` is a new array. The download comes
  // after the changes, whatever their number.
  return [{ titulo: 'Alterações feitas', itens: [...changes.reverse(), document] }];
}

const restOf = ({ payments }: Policy) => addUp(openDues(payments).map(({ amount }) => amount));

/** The two ways to pay the remaining premium. */
function periodicitiesOf(policy: Policy) {
  const rest = restOf(policy);
  // Subtracts the payments already made from the policy's months. With 12 premiums and 11 open
  // that is 12 - 1 = 11. After a switch to a single payment there are 2 premiums and 1 open, again
  // 12 - 1 = 11, so the customer can return to monthly payments.
  const months = (policy.months ?? 12) - (policy.premiums.length - openDues(policy.payments).length);
  const share = Math.floor(rest / months);
  // The first payment takes what rounding down leaves over, so the sum stays exact: 10_000 cents
  // over 3 months gives 3334, 3333 and 3333.
  return [
    { codigo: 1, descricao: 'Mês a mês', premiums: [rest - share * (months - 1), ...Array(months - 1).fill(share)] },
    { codigo: 2, descricao: 'De uma vez', premiums: [rest] },
  ];
}

const aboutRest = ({ id }: Policy) => `premiums of ${id}`;
/**
 * Dates are included with the amounts, so a payment that falls due in the meantime counts as a
 * change too.
 */
const openPremiums = ({ payments }: Policy) => openDues(payments).map(({ amount, date }) => [amount, dayText(date)]);

export const answers: Answer[] = [
  answer(fetchEndorsementMenu, ({ body, bank, customer }) => {
    const policy = findPaidPolicy(bank, customer, body.proposalId);
    return {
      tela: { titulo: policy.product, cabecalho: { titulo: 'O que você quer alterar?' } },
      itens: [...rowsOf(policy, body.menu), ...historyOf(customer, policy)],
    };
  }),

  answer(listPeriodicities, ({ body, bank, customer, session }) => {
    const policy = findPaidPolicy(bank, customer, body.proposalId);
    // Nothing left to pay means no choice, and the answer leaves `periodicidades` out.
    if (restOf(policy) === 0) return {};
    noteTold(session, aboutRest(policy), openPremiums(policy));
    // `valor` is taken from the last payment because the first may include the rounding remainder.
    return {
      periodicidades: periodicitiesOf(policy).map(({ codigo, descricao, premiums }) => ({
        codigo,
        descricao,
        valor: reais(premiums.at(-1) ?? 0),
        quantidade: premiums.length,
        dataProximaParcela: dayText(openDues(policy.payments)[0].date),
        atual: premiums.length === openDues(policy.payments).length,
      })),
    };
  }),
  answer(updatePaymentPeriodicity, ({ body, bank, customer, session }) => {
    const policy = findPaidPolicy(bank, customer, body.proposalId);
    if (restOf(policy) === 0) throw refuse(422, 'Não há parcelas a vencer');
    const way = periodicitiesOf(policy).find(({ codigo }) => codigo === Number(body.codigoTipoPeriodicidadePagamentoNovo));
    if (!way) throw refuse(422, 'Periodicidade inválida');
    // Must come before `changeAmounts`, which replaces the very premiums that are compared.
    checkTold(session, aboutRest(policy), openPremiums(policy), 'O que falta pagar mudou');
    bank.changeAmounts(policy.payments, way.premiums);
    const cost = writePremiums(way.premiums.map(reais));
    // Read after the change, so the date belongs to the new list of open payments.
    const [{ date }] = openDues(policy.payments);
    const message =
      way.premiums.length > 1 ? `Agora são ${cost}, a partir de ${dayText(date)}.` : `Agora é ${cost}, em ${dayText(date)}.`;
    return done({ bank, customer }, policy, 'Periodicidade', message);
  }),
];
