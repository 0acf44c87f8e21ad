import { DateUtil } from '@/core/date';
import { drawReceiptOf } from '@/journeys/receipt/sandbox';
import {
  ANY,
  type Answer,
  answer,
  type Customer,
  type CustomerVisit,
  type FeePackage,
  feeGroups,
  keepPackage,
  type MenuEntry,
  packagesFor,
  planFee,
  priceWithout,
  reais,
  refuse,
  switchPackage,
} from '@/sandbox';
import { benefitBaskets, findPowers, type Packages, servicePackages, termFiles } from './operations';

const DAY = 'DD.MM.YYYY';
const CREDENTIAL = '403715';
export const parameters = { TFA_PJ_CREDENCIAL_DIA_DEBITO: CREDENTIAL };

function packageAt(customer: Customer, code: number): FeePackage {
  const found = packagesFor(customer).find((each) => each.code === code);
  if (!found) throw refuse(422, 'Este pacote não está disponível');
  return found;
}

function join({ bank, asker, customer, account, body }: CustomerVisit<{ codigoPackage: number; diaDebito: number }>) {
  const { code, name, price } = packageAt(customer, body.codigoPackage);
  if (code === account.feePackage.current.code) throw refuse(422, 'Este pacote já é o seu');
  const start = switchPackage(bank, account, { code, debitDay: body.diaDebito });
  const lines = [
    'TERMO DE ADESÃO',
    `Cliente: ${asker.name}`,
    `Conta: ${account.number}`,
    `Pacote: ${name}`,
    `Mensalidade: R$ ${reais(price).toFixed(2).replace('.', ',')}`,
    `Dia do débito: ${String(body.diaDebito).padStart(2, '0')}`,
    `Início: ${DateUtil.format(start)}`,
  ];
  return { textoF: lines.map((linha) => ({ linha })) };
}

function scheduledOf({ account }: CustomerVisit<unknown>) {
  const { next } = account.feePackage;
  if (!next) throw refuse(422, 'Não há troca agendada');
  return next;
}

function describe({ customer, account }: CustomerVisit<unknown>): Packages {
  const { current, next } = account.feePackage;
  const known = { codigoPackageAtual: current.code };
  if (!next) return { ...known, codigoPackageAgendado: 0, nomePackageAgendado: '' };
  const coming = packageAt(customer, next.code);
  return {
    ...known,
    codigoPackageAgendado: next.code,
    nomePackageAgendado: coming.name,
    dataInicioValidadePackageAgendado: DateUtil.format(next.start, DAY),
    valorMensalidadePackageAgendado: reais(coming.price),
    diaDebitoPackageAgendado: next.debitDay,
    dataAdesaoPackageAgendado: DateUtil.format(next.joined, DAY),
  };
}

const offer = ({ code, name, price }: FeePackage) => ({
  codigoPackage: code,
  nomePackage: name,
  valorMensalidadePackage: reais(price),
});
const isPaid = ({ price }: FeePackage) => price > 0;

/** Only the first user of a company can change its package. */
const isPowerful = ({ customer, user }: CustomerVisit<unknown>) => customer.mode !== 'PJ' || customer.users[0] === user;

function allowed<Q, A>(give: (visit: CustomerVisit<Q>) => A) {
  return (visit: CustomerVisit<Q>) => {
    if (!isPowerful(visit)) throw refuse(403, 'Esta chave não tem poderes para a operação');
    return give(visit);
  };
}

function answersOf(bank: typeof servicePackages | typeof benefitBaskets): Answer[] {
  const isCompany = bank === benefitBaskets;
  const nameField = isCompany ? 'textoResumidoGrupoTarifa' : 'nomeGrupoTarifa';
  const groupRow = (number: number, name: string, limit: number) => ({
    numeroSequencialGrupoTarifa: number,
    [nameField]: name,
    quantidadeLimiteGrupo: limit,
  });
  return [
    answer(bank.findPackages, describe, { fields: { codigoCliente: 0 } }),
    answer(bank.findPending, ({ customer, account }) => {
      const { next } = account.feePackage;
      const isCancelled = next && !isPaid(packageAt(customer, next.code));
      return { indicadorAlteracaoPendente: next ? 'S' : 'N', indicadorCancelamentoPendente: isCancelled ? 'S' : 'N' };
    }),
    answer(
      bank.listGroups,
      ({ customer, body }) => {
        const { includes } = packageAt(customer, Number(body.codigoPackageServico));
        return { listaOcorrencia: feeGroups.map(({ number, name }) => groupRow(number, name, includes[name] ?? 0)) };
      },
      { fields: { codigoPackageServico: ANY } },
    ),
    answer(bank.listAllGroups, ({ customer }) => {
      const isOffered = (name: keyof FeePackage['includes']) => packagesFor(customer).some(({ includes }) => includes[name]);
      return {
        listaOcorrencia: feeGroups.filter(({ name }) => isOffered(name)).map(({ number, name }) => groupRow(number, name, 0)),
      };
    }),
    answer(bank.listClauses, () => ({
      listaOcorrencia: [
        'A mensalidade é debitada da conta no dia escolhido, todos os meses.',
        'O que passar do incluído é cobrado pela tabela de tarifas. O que não for usado não passa para o mês seguinte.',
        'A troca e o cancelamento valem a partir do primeiro dia do mês seguinte.',
      ].map((textoDescricaoObservacao) => ({ textoDescricaoObservacao })),
    })),
    answer(bank.listOffers, ({ customer, account }) => {
      const { current } = account.feePackage;
      return {
        listaAdesaoPacote: packagesFor(customer)
          .filter((each) => isPaid(each) && each.code !== current.code)
          .map(offer),
      };
    }),
    answer(bank.listAllOffers, ({ customer }) => ({ listaAdesaoPacote: packagesFor(customer).filter(isPaid).map(offer) })),
    answer(bank.search, ({ customer, body }) => {
      const fits = ({ includes }: FeePackage) =>
        body.listaFranquias.every(({ codigoGrupo, quantidadeLimiteGrupo }) => {
          const group = feeGroups.find(({ number }) => number === codigoGrupo);
          return group && (includes[group.name] ?? 0) >= quantidadeLimiteGrupo;
        });
      return {
        listaAdesaoPacote: packagesFor(customer)
          .filter((each) => isPaid(each) && fits(each))
          .map(offer),
      };
    }),
    answer(bank.findSavings, ({ customer, body }) => ({
      valorTotalFranquias: reais(priceWithout(packageAt(customer, Number(body.codigoPackageServico)))),
    })),
    answer(
      bank.changeScheduledDay,
      allowed((visit) => {
        scheduledOf(visit).debitDay = visit.body.diaDebitoPacoteAgendadoNovo;
        planFee(visit.bank, visit.account);
      }),
      {
        fields: {
          codigoPacoteAgendado: ANY,
          diaDebitoPacoteAgendadoAnterior: ANY,
          diaDebitoPacoteAgendadoNovo: ANY,
          dataAdesaoPacoteAgendado: ANY,
        },
      },
    ),
    answer(
      bank.changeDay,
      allowed(({ bank: world, account, body }) => {
        account.feePackage.current.debitDay = body.diaDebito;
        planFee(world, account);
      }),
      { fields: { codigoPackage: ANY, diaDebito: ANY }, headers: isCompany ? { 'X-QOR-AUTH-CREDENTIAL': CREDENTIAL } : {} },
    ),
    answer(bank.joinPackage, allowed(join), {
      fields: { codigoPackage: ANY, diaDebito: ANY },
      headers: { 'X-QOR-AUTH-CREDENTIAL': ANY },
    }),
    answer(bank.queryCancellation, () => ({}), { fields: { codigoPackage: 0, diaDebito: 5 } }),
    answer(
      bank.cancelScheduled,
      allowed((visit) => {
        scheduledOf(visit);
        keepPackage(visit.bank, visit.account);
      }),
      { fields: { codigoPackageAgendado: ANY }, headers: isCompany ? {} : { 'X-QOR-AUTH-CREDENTIAL': ANY } },
    ),
  ];
}

export const answers: Answer[] = [
  ...answersOf(servicePackages),
  ...answersOf(benefitBaskets),
  ...(['png', 'pdf'] as const).map((type) =>
    answer(termFiles[type], async ({ bank, body }) => {
      const text = new TextDecoder().decode(Uint8Array.from(atob(body.term), (letter) => letter.charCodeAt(0)));
      return { arquivoBase64: await drawReceiptOf(bank, text, type) };
    }),
  ),
  answer(findPowers, (visit) => ({ indicadorPoderes: isPowerful(visit) ? 'S' : 'N' })),
];

export const menu: MenuEntry[] = [
  {
    group: 'Serviços',
    text: 'Pacote de serviços',
    description: 'O que está incluído, e quanto custa',
    screen: 'FeePackageRoot',
    kinds: ['PF'],
  },
  {
    group: 'Serviços',
    text: 'Cesta de benefícios',
    description: 'O que está incluído, e quanto custa',
    screen: 'FeePackageRoot',
    kinds: ['PJ'],
  },
];
