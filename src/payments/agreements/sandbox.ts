import { DateUtil } from '@/core/date';
import { shift } from '@/core/date/shift';
import { formatCnpj, inReais, writeDecimal } from '@/core/text';
import {
  ANY,
  addressesOf,
  answer,
  type Bank,
  type Customer,
  cents,
  countUse,
  drawPdf,
  type FeeGroup,
  findNamed,
  type MenuEntry,
  mainAddressOf,
  type Party,
  refuse,
  type Session,
  type User,
} from '@/sandbox';
import { AVAILABLE_CODE, CONTRACTED_CODE, IN_PREPARATION, PENDING_SECOND_SIGNATURE } from './constants';
import * as operations from './operations';
import { ALL_PRODUCTS, indicatorsOf, isPayment, PRODUCTS, type Product } from './products';
import { proposedProducts } from './proposal';
import { CAMPAIGN, feesOf } from './selection/sandbox';

const forCompanies: Pick<MenuEntry, 'group' | 'kinds'> = { group: 'Serviços', kinds: ['PJ'] };
export const menu: MenuEntry[] = [
  { ...forCompanies, text: 'Meus convênios', screen: 'ContractCentral', description: 'Os serviços que a empresa já tem' },
  { ...forCompanies, text: 'Contratar convênios', screen: 'ContractServices', description: 'Cobrança, pagamentos e depósitos' },
];

const GENERAL_CLAUSES =
  'As tarifas são debitadas da conta indicada. A empresa pode encerrar cada serviço em sua agência a qualquer momento, sem multa.';

/** `version` is the number of contracts for this proposal. `isWritten` becomes false with each change. */
interface Desk {
  proposal: operations.Proposal;
  version: number;
  isWritten: boolean;
  /** The first user who signed a contract that needs two signatures. */
  signer?: User;
}

interface SlipRules {
  /** How many days after their due date they can still be paid. */
  daysToPayLate: number;
  /** What that costs, in percent, unless the company decides otherwise for a slip. */
  monthlyInterest?: number;
  fine?: number;
  /** The name that payers read. By default, it's the company's own. */
  issuer?: string;
}

/** Agreements contain the number of the company's account, so that no other company has the same ones. */
const numberedBy = ({ accounts: [{ number }] }: Customer, first: number) => Number(`${first}${number.split('-')[0]}`);

/** The agreement for slips that a company issues itself. */
export const billCovenantOf = (customer: Customer) => ({ carteira: 17, variacao: 35, convenio: numberedBy(customer, 28) });

/** The bakery issues slips, and pays its suppliers and employees in batches. */
export function agreementsOf(customer: Customer) {
  if (customer.mode !== 'PJ') throw refuse(403, 'Serviço exclusivo para empresas');
  return customer.records('agreements', () => ({
    /** The services, with the day of the contract if it was signed in the app. */
    contracted: new Map<Product, Date | undefined>(
      customer.isNewcomer
        ? []
        : [
            ['bill', undefined],
            ['employeePayment', undefined],
            ['miscellaneousPayment', undefined],
          ],
    ),
    /** What the contract says about the company's slips. */
    slipRules: { daysToPayLate: 90 } as SlipRules,
    /** The slips that were paid in the latest month. */
    paid: { month: '', slips: 0 },
    proposals: 7000,
    waiting: undefined as Desk | undefined,
  }));
}

const FEES = 'Tarifas de convênios';

/** New contracts begin with some free slips a month. */
function isFree(bank: Bank, customer: Customer, name: string) {
  if (name !== CAMPAIGN.fee) return false;
  const { contracted, paid } = agreementsOf(customer);
  const now = bank.clock.now();
  const month = DateUtil.format(now, 'YYYY-MM');
  Object.assign(paid, { month, slips: paid.month === month ? paid.slips + 1 : 1 });
  const since = contracted.get('bill');
  return since !== undefined && now < shift(since, CAMPAIGN.months, 'M') && paid.slips <= CAMPAIGN.slips;
}

/** Some fees are for services that the company's fee package includes. */
const SERVICES: Record<string, FeeGroup | undefined> = {
  'Boleto pago': 'Boletos',
  'Crédito em conta': 'Transferências',
  TED: 'Transferências',
  'Pix em lote': 'Transferências',
  'Salário em conta Kov': 'Folha de pagamento',
  'Salário em outro banco': 'Folha de pagamento',
};

/** What the contract says, in reais. Undefined if the company has no such contract. */
export const agreedFee = (customer: Customer, product: Product, name: string) =>
  agreementsOf(customer).contracted.has(product)
    ? feesOf(product).find(({ nomeTarifa }) => nomeTarifa === name)?.valorTarifa
    : undefined;

/** Charges what the contract says. All fees of a month are debited together, on the first day of the next one. */
export function chargeFee(bank: Bank, customer: Customer, product: Product, name: string): void {
  const fee = agreedFee(customer, product, name);
  if (!fee || isFree(bank, customer, name)) return;
  const now = bank.clock.now();
  const service = SERVICES[name];
  const [from] = customer.accounts;
  if (service && countUse(from, service, now)) return;
  const date = new Date(now.getFullYear(), now.getMonth() + 1, 1, 7);
  const soFar = from.scheduled.find((each) => each.description === FEES && +each.date === +date);
  soFar?.cancel();
  bank.schedule({
    from,
    date,
    amount: cents(fee) + (soFar?.amount ?? 0),
    description: FEES,
    isAgreed: true,
    owed: true,
  });
}

/** An unsigned proposal is lost at the end of the session. One that waits for a second signature belongs to the company. */
const deskOf = (session: Session) =>
  (session.customer && agreementsOf(session.customer).waiting) ??
  session.records('agreements', (): Desk => ({ proposal: {}, version: 0, isWritten: false }));

function refuseSigner(session: Session, user: User) {
  if (deskOf(session).signer === user) throw refuse(403, 'Usuário sem acesso: a segunda assinatura é de outra pessoa');
}

function refuseChange(customer: Customer) {
  if (agreementsOf(customer).waiting) throw refuse(422, 'Há um contrato aguardando a segunda assinatura');
}

function openProposal(session: Session, number: number) {
  const desk = deskOf(session);
  if (desk.proposal.numeroPropostaContratacaoConvenio !== number) throw refuse(404, 'Proposta não localizada');
  return desk;
}

function contractOf(session: Session): operations.ContractNumbers {
  const { proposal, version, isWritten } = deskOf(session);
  const number = isWritten ? (proposal.numeroPropostaContratacaoConvenio ?? 0) : 0;
  return {
    numeroPropostaFlexibilizacaoServico: number && 10_000 + number,
    numeroContratoFlexibilizacaoServico: number && 20_000 + number,
    numeroVersaoContrato: number && version,
  };
}

/** Finds the proposal of a contract. Refuses if it has changed in the meantime. */
function proposalOf(session: Session, wanted: operations.ContractNumbers) {
  const isCurrent = Object.entries(contractOf(session)).every(
    ([name, value]) => value && wanted[name as keyof typeof wanted] === value,
  );
  if (!isCurrent) throw refuse(404, 'Contrato não localizado');
  return deskOf(session).proposal;
}

/** The names under which a company can issue slips. */
const namesOf = ({ name }: Party) => [name.replace(/ Ltda$/, ''), name];

const accountsOf = ({ accounts }: Customer) =>
  accounts.map(({ branch, number }) => ({
    codigoPrefixoAgencia: Number.parseInt(branch, 10),
    numeroContaCliente: Number.parseInt(number, 10),
  }));

/** The app names accounts without their check digits. */
function writeAccount({ accounts }: Customer, named = ''): string {
  const [branch, number] = named.split('-');
  const found = findNamed(accounts, { branch, number, hasNoDigit: true });
  return found ? `${found.number} (agência ${found.branch})` : named;
}

function clausesOf(customer: Customer, proposal: operations.Proposal): string[] {
  const products = proposedProducts(proposal, 'base');
  const rate = (value = 0) => `${writeDecimal(value)}%`;
  const fees = (product: Product) => feesOf(product).map((fee) => `${fee.nomeTarifa}: ${inReais(fee.valorTarifa)}`);
  const { nomePersonalizado, quantidadeDiasBoletoVencido: days, percentualJuros, percentualMulta } = proposal;
  return [
    `${customer.mainHolder.name}, CNPJ ${formatCnpj(customer.mainHolder.document)}, contrata do Kovara os serviços abaixo.`,
    ...products.map((product) => [PRODUCTS[product].name, ...fees(product)].join('\n')),
    products.includes('bill') && `${CAMPAIGN.text} Promoção por ${CAMPAIGN.months} meses.`,
    products.includes('bill') &&
      `Os boletos saem em nome de ${nomePersonalizado} e podem ser pagos até ${days} dias após o vencimento, com juros de ${rate(percentualJuros)} e multa de ${rate(percentualMulta)}.`,
    products.some(isPayment) &&
      `Os pagamentos saem da conta ${writeAccount(customer, proposal.agenciaContaDebitoPagamentos)}, e as tarifas da conta ${writeAccount(customer, proposal.agenciaContaDebitoCustos)}.`,
    GENERAL_CLAUSES,
  ].filter((clause) => clause !== false);
}

const pdf = async (bank: Bank, title: string, clauses: string[]) => ({
  arquivoBase64: await drawPdf({ title, blocks: clauses.map((text) => ({ text })), issuedAt: bank.clock.now() }),
});

const contractFields = {
  numeroPropostaFlexibilizacaoServico: ANY,
  numeroContratoFlexibilizacaoServico: ANY,
  numeroVersaoContrato: ANY,
};

export const answers = [
  answer(operations.checkContractWithPendingSignature.base, ({ session }) => contractOf(session)),
  answer(operations.checkContractWithPendingSignature.later, ({ session }) => ({
    ...contractOf(session),
    restricaoPendente: false,
  })),
  answer(operations.checkBillingClient, () => true),

  answer(operations.consultarPropostaContratacaoServico.base, ({ session }) => deskOf(session).proposal),
  answer(operations.consultarPropostaContratacaoServico.later, ({ session }) => {
    const { proposal } = deskOf(session);
    const products = proposedProducts(proposal, 'base');
    const flags = ALL_PRODUCTS.flatMap((product) => [
      [PRODUCTS[product].flag, products.includes(product)],
      [PRODUCTS[product].indicator, undefined],
    ]);
    return { ...proposal, ...Object.fromEntries(flags) };
  }),

  answer(operations.getAgreementsStatus, ({ customer }) => {
    const { contracted } = agreementsOf(customer);
    return Object.fromEntries(
      ALL_PRODUCTS.map((product) => [PRODUCTS[product].state, contracted.has(product) ? CONTRACTED_CODE : AVAILABLE_CODE]),
    );
  }),

  answer(operations.getActiveCovenants, ({ customer, account }) => {
    const { contracted } = agreementsOf(customer);
    const at = { agencia: account.branch.replace('-', ''), conta: account.number.replace('-', '') };
    const { convenio: numeroConvenio, carteira: numeroCarteira, variacao: numeroVariacao } = billCovenantOf(customer);
    return {
      possuiPgtoSalarios: contracted.has('employeePayment'),
      possuiPgtoDiversos: contracted.has('miscellaneousPayment'),
      possuiPgtoNovos: contracted.has('newPayment'),
      cobranca: contracted.has('bill') ? { ...at, numeroConvenio, numeroCarteira, numeroVariacao } : undefined,
      pagamento: [...contracted.keys()].some(isPayment) ? { ...at, numeroContrato: numberedBy(customer, 5) } : undefined,
      depositoIdentificado: contracted.has('deposit') ? at : undefined,
    };
  }),

  answer(operations.addContractingProposal, ({ asker, customer, session, body }) => {
    refuseChange(customer);
    const numeroPropostaContratacaoConvenio = ++agreementsOf(customer).proposals;
    const [{ codigoPrefixoAgencia, numeroContaCliente }] = accountsOf(customer);
    const account = `${codigoPrefixoAgencia}-${numeroContaCliente}`;
    const proposal = {
      ...indicatorsOf(proposedProducts(body, 'base')),
      numeroPropostaContratacaoConvenio,
      codigoTipoEstadoProposta: IN_PREPARATION,
      agenciaContaDebitoCustos: account,
      agenciaContaDebitoPagamentos: account,
      nomePersonalizado: asker.name,
      numeroSequencialEnderecoCliente: mainAddressOf(customer)?.numeroSequencialEndereco,
    };
    Object.assign(deskOf(session), { proposal, isWritten: false });
  }),

  answer(operations.alterarPropostaContratacao, ({ asker, customer, session, body }) => {
    refuseChange(customer);
    if (body.nomePersonalizado && !namesOf(asker).includes(body.nomePersonalizado))
      throw refuse(422, 'Escolha um nome da empresa');
    const desk = openProposal(session, body.numeroPropostaContratacaoConvenio);
    Object.assign(desk, { proposal: { ...desk.proposal, ...body }, isWritten: false });
    return {};
  }),

  answer(operations.contractProductService, ({ session, body }) => {
    const desk = openProposal(session, body.numeroPropostaContratacaoConvenio);
    const products = proposedProducts(desk.proposal, 'base');
    if (products.length === 0) throw refuse(422, 'Escolha ao menos um serviço');
    if (products.includes('bill') && !desk.proposal.percentualMulta) throw refuse(422, 'Faltam os dados da cobrança');
    Object.assign(desk, { version: desk.version + 1, isWritten: true });
  }),

  answer(operations.listarContas, ({ customer }) => ({ listaConta: accountsOf(customer) })),
  answer(operations.recuperarNomes, ({ asker }) => ({ listaNome: namesOf(asker) })),
  answer(operations.listarEnderecos, ({ customer }) => ({
    listaEnderecos: addressesOf(customer).map((address) => ({
      nrSeqlS: address.numeroSequencialEndereco,
      txLgrS: address.textoLogradouro,
      txCmptS: address.textoComplemento,
    })),
  })),

  answer(operations.includeBic, () => ({}), {
    fields: {
      pontoControle: ANY,
      indicadorCobranca: ANY,
      indicadorPagamentoColaborador: ANY,
      indicadorPagamentoDiversos: ANY,
      indicadorDepositoIdentificado: ANY,
      indicadorCanalWeb: false,
      indicadorCanalMobile: true,
    },
  }),

  answer(
    operations.getAgreementTerms,
    ({ customer, session, user, body }) => {
      refuseSigner(session, user);
      return { textoTermo: clausesOf(customer, proposalOf(session, body)).join('\n\n') };
    },
    {
      fields: contractFields,
    },
  ),
  answer(
    operations.downloadAgreementTerms,
    ({ bank, customer, session, body }) => pdf(bank, 'Termo de adesão', clausesOf(customer, proposalOf(session, body))),
    {
      fields: contractFields,
    },
  ),
  answer(operations.downloadUniqueContract, ({ bank }) => pdf(bank, 'Contrato único de serviços', [GENERAL_CLAUSES])),

  answer(
    operations.signContract,
    ({ bank, customer, session, user, body, password }) => {
      if (password.length !== 8) throw refuse(403, 'Senha incorreta');
      const desk = openProposal(session, body.numeroPropostaContratacaoConvenio);
      refuseSigner(session, user);
      const agreements = agreementsOf(customer);
      const proposal = proposalOf(session, body);
      const products = proposedProducts(proposal, 'base');
      const contract = {
        title: 'Contrato de convênios',
        amount: 0,
        receiver: products.map((product) => PRODUCTS[product].name).join(', '),
        reference: 'agreements',
        takesTwo: products.some(isPayment),
        conditions: clausesOf(customer, proposal).slice(1),
        callOff: () => {
          agreements.waiting = undefined;
        },
      };
      const isWaiting = bank.giveOrder(customer, contract, () => {
        for (const product of products) agreements.contracted.set(product, bank.clock.now());
        if (products.includes('bill')) {
          const { quantidadeDiasBoletoVencido, percentualJuros, percentualMulta, nomePersonalizado } = proposal;
          agreements.slipRules = {
            daysToPayLate: quantidadeDiasBoletoVencido ?? agreements.slipRules.daysToPayLate,
            monthlyInterest: percentualJuros,
            fine: percentualMulta,
            issuer: nomePersonalizado,
          };
        }
        agreements.waiting = undefined;
      });
      const codigoTipoEstadoProposta = PENDING_SECOND_SIGNATURE;
      if (isWaiting) agreements.waiting = { ...desk, proposal: { ...desk.proposal, codigoTipoEstadoProposta }, signer: user };
      Object.assign(desk, { proposal: {}, isWritten: false });
    },
    { fields: { ...contractFields, numeroPropostaContratacaoConvenio: ANY }, headers: { 'X-QOR-NAO-PREENCHER-ATO-MCI': '1' } },
  ),

  answer(operations.contractionFeedback, () => ({ mensagem: 'Os serviços já podem ser usados pela sua empresa.' })),
];
