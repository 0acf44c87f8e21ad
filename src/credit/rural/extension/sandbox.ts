/*
 * Plays the bank's side of extending a rural loan by a year with stored goods as security. A
 * customer's pledges and signature authorisation are kept between requests, and both the term and
 * the confirmation run the same checks on the operation and the product. The term notes the totals
 * it has told the customer, and the confirmation compares them with fresh ones. So the calls have
 * an order: read the term, file the authorisation term, authorise, then confirm. Debts are
 * compared in cents, while product values are decimal texts in reais.
 */
import { shift } from '@/core/date/shift';
import { flag } from '@/core/text';
import {
  ANY,
  addUp,
  answer,
  type Bank,
  type Customer,
  cents,
  checkTold,
  dayText,
  debtOf,
  drawPdf,
  type MenuEntry,
  noteTold,
  openInstalments,
  prolonged,
  reais,
  refuse,
  runningPolicies,
  wireDay,
  writeMoney,
} from '@/sandbox';
import { debtsOf, findOperation, isLate, type KeptOperation, ruralCreditOf } from '../register/sandbox';
import { type Selection, StretchableOperationService as service, ElectronicSignatureService as signature } from './operations';

/**
 * Used for the term, the totals and the confirmation alike, so that the customer gets the
 * extension that the term describes.
 */
const MONTHS = 12;

/** Unit values and totals are decimal texts, as in the storage system. */
const units = [
  {
    code: 3101,
    place: 'Armazém Boa Safra',
    kind: 'Armazém convencional, para guarda de grãos',
    products: [
      { code: 41, name: 'Café arábica em grão', quantity: 320, unitValue: '1180.50', total: '377760.00' },
      { code: 42, name: 'Milho em grão', quantity: 400, unitValue: '58.30', total: '23320.00' },
    ],
  },
  { code: 3102, place: 'Silo Três Irmãos', kind: 'Silo próprio, para secagem e guarda', products: [] },
];

/**
 * The function gives the starting state. Answers change the returned object in place, so they must
 * work on that object and not on a copy.
 */
const kept = ({ records }: Customer) =>
  records('rural extensions', () => ({
    /** The operations that each stored product guarantees until they are paid back. */
    pledges: [] as { product: number; operation: KeptOperation }[],
    hasFiledTerm: false,
    isAuthorised: false,
  }));

/** Farmers who are new to the bank haven't stored anything yet. */
const productsIn = ({ isNewcomer }: Customer, wanted: number) =>
  isNewcomer ? [] : units.filter(({ code }) => code === wanted).flatMap(({ products }) => products);

/** Finds what guarantees the operation. Refuses if it's worth less than that, or already guarantees others. */
function findProduct(
  bank: Bank,
  customer: Customer,
  { codigoBemUnidadeArmazenadora, codigoEspecieGarantia }: Selection,
  operation: KeptOperation,
) {
  // The unit is looked up on its own because the term names its place. Newcomers get no products
  // from any unit, so they are refused here too.
  const unit = units.find(({ code }) => code === codigoBemUnidadeArmazenadora);
  const product = productsIn(customer, codigoBemUnidadeArmazenadora).find(({ code }) => code === codigoEspecieGarantia);
  if (!unit || !product) throw refuse(422, 'Produto não encontrado nesta unidade');
  // Adds up what the operations already pledged on this product still owe today. Repayments shrink
  // the sum by themselves, so a pledge needn't be removed when its loan is paid back. The
  // operation being checked isn't counted twice, as findExtensible refuses those already extended.
  const pledged = kept(customer)
    .pledges.filter((pledge) => pledge.product === product.code)
    .reduce((sum, pledge) => sum + extensibleOf(bank, customer, pledge.operation), 0);
  // For example, maize worth "23320.00" is 2,332,000 cents. If 1,000,000 are pledged, 1,332,000
  // remain: an operation owing exactly that passes, and one owing 1,500,000 is refused with the
  // first message. With nothing pledged, an operation owing 2,500,000 gets the second.
  if (cents(Number(product.total)) - pledged < extensibleOf(bank, customer, operation)) {
    throw refuse(
      422,
      pledged > 0
        ? 'Este produto já garante outra operação. Escolha outro.'
        : 'O produto vale menos que a operação. Escolha outro.',
    );
  }
  return { unit, product };
}

/** What the customer still has to pay back, without interest. Only this can be extended. */
const extensibleOf = ({ clock }: Bank, customer: Customer, operation: KeptOperation) =>
  debtsOf(customer, operation).reduce((sum, loan) => sum + Math.min(loan.amount, debtOf(loan, clock.now())), 0);

/**
 * Takes the earliest due date among the open instalments of all the operation's debts. At least
 * one must be open: Math.min of nothing is Infinity, which makes an invalid date. Callers
 * therefore check first that something is left to pay.
 */
const nextDueOf = (customer: Customer, operation: KeptOperation) =>
  new Date(
    Math.min(
      ...debtsOf(customer, operation)
        .flatMap(openInstalments)
        .map(({ due }) => Number(due)),
    ),
  );

/** Refuses if the operation was extended, paid back or has become overdue since the customer has seen the list. */
function findExtensible(bank: Bank, customer: Customer, number: number): KeptOperation {
  const operation = findOperation(bank, customer, number);
  // The checks stop at the first that applies, so an overdue operation is reported as overdue even
  // if it has also been extended.
  if (isLate(bank, customer, operation)) throw refuse(422, 'Esta operação já venceu', { providencia: 'Pague o que falta.' });
  if (operation.extended) throw refuse(422, 'Esta operação já foi prorrogada');
  if (extensibleOf(bank, customer, operation) === 0) throw refuse(422, 'Não falta pagar nada desta operação');
  return operation;
}

/** What is still to be paid now, and if the operation is extended. */
function totalsOf(customer: Customer, operation: KeptOperation) {
  // Gives two texts in a fixed order, the total now and the total after the extension. It must run
  // before bank.prolong changes the loans, or the first would no longer be what the customer was
  // told.
  const debts = debtsOf(customer, operation);
  return [debts.flatMap(openInstalments), debts.flatMap((loan) => prolonged(loan, MONTHS))].map((parts) =>
    writeMoney(addUp(parts.map(({ amount }) => amount))),
  );
}
/**
 * The term and the confirmation must use the same key, or the totals noted by one aren't found by
 * the other. The number keeps operations apart.
 */
const aboutExtension = ({ number }: KeptOperation) => `extension of ${number}`;

/**
 * The format that both terms are requested in: PDF without HTML.
 */
const TERM = { formatoEmHtml: false, formatoEmPdf: true };

/**
 * The list leaves out livestock, overdue operations and those with nothing left to pay, and it
 * drops the last before nextDueOf needs an open instalment. Operations already extended stay in
 * it, marked by their flag.
 */
export const answers = [
  answer(service.getStretchableOperations, ({ bank, customer }) => ({
    operacoes: ruralCreditOf(bank, customer)
      .operations.filter((operation) => !operation.item.isLivestock && extensibleOf(bank, customer, operation) > 0)
      .filter((operation) => !isLate(bank, customer, operation))
      .map((operation) => ({
        numeroUnicoOperacao: operation.number,
        textoDescricaoItem: operation.item.name,
        valorOperacao: reais(extensibleOf(bank, customer, operation)),
        dataVencimentoParcela: wireDay(nextDueOf(customer, operation)),
        indicadorAlongamento: flag(operation.extended !== undefined),
      })),
  })),
  answer(service.getStorageUnits, () => ({
    textoMensagemExibicaoUsuario: 'Aparecem aqui só as unidades credenciadas pelo banco.',
    unidades: units.map(({ code, place, kind }) => ({
      codigoBemUnidadeArmazenadora: code,
      textoDescricaoUnidadeArmazenadora: kind,
      textoDescricaoLocalizacao: place,
      codigoMunicipioKov: 9571,
      nomeMunicipio: 'Rio Verde',
      siglaUnidadeFederacao: 'GO',
    })),
  })),
  answer(service.getStoredProducts, ({ customer, body }) => ({
    textoMensagemExibicaoUsuario: '',
    especies: productsIn(customer, body.codigoBemUnidadeArmazenadora).map(({ code, name, quantity, unitValue, total }) => ({
      codigoEspecieGarantia: code,
      nomeEspecieGarantia: name,
      quantidadeProdutoProduzido: quantity,
      valorUnitarioProduto: unitValue,
      valorTotalProduto: total,
    })),
  })),
  answer(
    service.getStretchableTerm,
    async ({ bank, customer, session, body }) => {
      const operation = findExtensible(bank, customer, body.numeroUnicoOperacao);
      // Counts from the due date and not from today: an instalment due on 15 March 2027 moves to
      // 15 March 2028.
      const due = shift(nextDueOf(customer, operation), MONTHS, 'M');
      const { unit, product } = findProduct(bank, customer, body, operation);
      // Policies are matched to these debts by object identity, so the list must hold the very
      // loans that the policies protect.
      const debts = debtsOf(customer, operation);
      const totals = totalsOf(customer, operation);
      const [before, after] = totals;
      // Comes after both checks, so a refused request notes no totals.
      noteTold(session, aboutExtension(operation), totals);
      const blocks = [
        { text: `A operação de ${operation.item.name} passa a vencer em ${dayText(due)}.` },
        { text: `Com os juros até o novo vencimento, você paga ${after} em vez de ${before}.` },
        { text: `${product.name}, em ${unit.place}, fica em garantia até o pagamento.` },
        ...runningPolicies(customer, bank.clock.now()).flatMap(({ protects, product: name, ends }) =>
          protects && debts.includes(protects)
            ? { text: `O ${name.toLowerCase()} acaba em ${dayText(ends)}, como antes, e não cobre o novo prazo.` }
            : [],
        ),
      ];
      return { formularioEmPdf: await drawPdf({ title: 'Termo de prorrogação', blocks, issuedAt: bank.clock.now() }) };
    },
    { fields: { ...TERM, valorUnitarioProduto: '', quantidadeProdutoProduzido: ANY } },
  ),
  answer(
    service.confirmStretchableOperation,
    ({ bank, customer, session, body }) => {
      // Every refusal comes before the first change, so a refused confirmation leaves pledges,
      // loans and operation as they were.
      const { pledges, isAuthorised } = kept(customer);
      if (!isAuthorised) throw refuse(422, 'Autorize antes a assinatura eletrônica');
      const operation = findExtensible(bank, customer, body.numeroUnicoOperacao);
      const { product } = findProduct(bank, customer, body, operation);
      // Compares texts, not numbers: "58.3" would be refused where the product has "58.30".
      if (product.unitValue !== body.valorUnitarioProduto) throw refuse(422, 'O valor do produto mudou');
      const totals = totalsOf(customer, operation);
      checkTold(session, aboutExtension(operation), totals, 'O que falta pagar mudou', 'Volte e leia o termo de novo.');
      // Keeps the operation itself and not its present debt, so that findProduct can work out
      // later what the product still guarantees.
      pledges.push({ product: product.code, operation });
      for (const loan of debtsOf(customer, operation)) bank.prolong(loan, MONTHS);
      // This mark makes findExtensible refuse a second extension.
      operation.extended = { on: bank.clock.now(), months: MONTHS };
      // Read after the loans have been prolonged, so it gives the new due date.
      return { dataVencimentoParcela: wireDay(nextDueOf(customer, operation)) };
    },
    { fields: { quantidadeProdutoProduzido: ANY } },
  ),
  answer(signature.consultElectronicSignatureAuthorization, ({ customer }) => ({
    indicadorAutorizacaoAtiva: flag(kept(customer).isAuthorised),
    indicadorTermoArquivado: flag(kept(customer).hasFiledTerm),
  })),
  answer(
    signature.getElectronicSignatureAuthorizationTerm,
    async ({ bank, asker }) => {
      const blocks = [{ text: `${asker.name} autoriza o Kovara a aceitar sua senha como assinatura em contratos rurais.` }];
      const title = 'Autorização de assinatura eletrônica';
      return { formularioEmPdf: await drawPdf({ title, blocks, issuedAt: bank.clock.now() }) };
    },
    { fields: TERM },
  ),
  answer(signature.saveElectronicSignatureAuthorizationTermInDocuments, ({ customer }) => {
    kept(customer).hasFiledTerm = true;
  }),
  answer(signature.saveElectronicSignatureAuthorization, ({ customer }) => {
    const signing = kept(customer);
    // The term must be filed first. The authorisation is then kept for the customer, so later
    // extensions needn't ask for it again.
    if (!signing.hasFiledTerm) throw refuse(422, 'O termo de autorização não está nos seus documentos');
    signing.isAuthorised = true;
  }),
];

/**
 * Opens the first step of the extension flow.
 */
export const menu: MenuEntry[] = [
  {
    group: 'Agronegócio',
    place: 50,
    text: 'Prorrogação de operação',
    description: 'Mais prazo com produto em garantia',
    screen: 'StretchableOperationsScene',
  },
];
