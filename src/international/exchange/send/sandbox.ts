/*
 * Plays the bank's part in sending money abroad, with one entry in `answers` for each operation it
 * can handle. An order is first saved as a dossier, kept in the customer's records under a number,
 * and later operations find it by that number. Acceptance of the terms and uploaded documents are
 * recorded on the dossier until confirmation turns it into a remittance in the register and
 * removes it. Amounts are calculated in cents and converted to reais for the answers. The rate is
 * compared on saving, on showing the confirmation and on confirming, because days can pass between
 * these steps.
 */
import { isValidIBAN } from 'ibantools';
import {
  ANY,
  afterBankingDays,
  answer,
  type Bank,
  type Customer,
  cents,
  foreignCents,
  foreign as inForeign,
  reais,
  refuse,
  wireDay,
} from '@/sandbox';
import { CANAL, SALE, SYSTEM } from '../codes';
import { readComplement } from '../complement';
import { inCurrency, toForeign, toReais } from '../conversion';
import {
  analyse,
  countries,
  countryName,
  findCurrency,
  findNature,
  findOwnUnitAccount,
  isClosedFor,
  type KeptRemittance,
  meaningOf,
  naturesFor,
  newNumber,
  OWN_NATURE,
  ratesOn,
  rateToday,
  remittancesOf,
  signOf,
} from '../register/sandbox';
import { AWAITS_SIGNATURE, EstadoRemessa } from '../remittances/states';
import type { ExchangeDossier } from './dossier';
import * as sale from './operations';

/**
 * In cents, so R$ 60,00. It is added on top of the amount and isn't part of the tax base.
 */
export const FEE = 6000;

/** Orders that customers haven't confirmed yet. */
const dossiersOf = (customer: Customer) =>
  customer.records(
    'exchange dossiers',
    () => [] as { number: number; given: ExchangeDossier; accepted?: boolean; documents: number[] }[],
  );

/**
 * Throws instead of returning undefined, so callers can change or remove the result directly. An
 * order that was confirmed or deleted is no longer in the list and ends here with 404.
 */
function findDossier(customer: Customer, number: number) {
  const found = dossiersOf(customer).find((dossier) => dossier.number === number);
  if (!found) throw refuse(404, 'Esta remessa não existe mais. Comece de novo.');
  return found;
}

/**
 * Converts the foreign amount at today's rate, tax included, and compares the result with the
 * reais that the order holds. Nothing is stored about the rate itself: a changed rate shows only
 * as a difference between the two amounts.
 */
function hasRateChanged(bank: Bank, given: ExchangeDossier): boolean {
  const { sale: rate } = rateToday(bank, given.codigoTipoMoedaOperacao);
  const { tax } = findNature(given.codigoFatoOperacionalCambio);
  // One foreign cent costs `rate` cents, and 1 more is allowed for rounding. At a rate of 5.5 the
  // limit is 6.5, so a difference of 6 cents passes and one of 7 counts as a new rate.
  const price = toReais(foreignCents(given.valorOperacaoMoedaEstrangeira), { rate, tax });
  // The smallest foreign unit can be worth several cents, so allow a small difference.
  return Math.abs(price - cents(given.valorOperacao)) > rate + 1;
}

/** Calculates the exact amounts that will be debited from the account. Another day has another rate, so the customer begins anew. */
function termsOf(bank: Bank, given: ExchangeDossier) {
  // Must come before the calculation: the amounts below combine today's rate with the reais saved
  // earlier, which belong together only while the rate is the same.
  if (hasRateChanged(bank, given))
    throw refuse(422, 'A cotação mudou', { providencia: 'Faça a remessa de novo, pelo valor de hoje.' });
  const { sale: rate } = rateToday(bank, given.codigoTipoMoedaOperacao);
  const { tax } = findNature(given.codigoFatoOperacionalCambio);
  const amount = cents(given.valorOperacao);
  const foreign = foreignCents(given.valorOperacaoMoedaEstrangeira);
  // A rate of 1 leaves the currency alone and only takes the tax out of the amount. If 10110 cents
  // become 10000, `iof` is 110 and `total` is 10110 + 6000 = 16110. Because `iof` is the
  // remainder, price and tax add up to the amount exactly, whatever the rounding.
  const price = toForeign(amount, { rate: 1, tax });
  return { rate, tax, foreign, price, iof: amount - price, total: amount + FEE };
}

/**
 * Returns the order unchanged or throws the first refusal, so the sequence of checks decides which
 * message the customer sees.
 */
function checked(bank: Bank, given: ExchangeDossier): ExchangeDossier {
  const { most } = findNature(given.codigoFatoOperacionalCambio);
  const amount = cents(given.valorOperacao);
  const country = countries.find(({ code }) => code === given.codigoPaisDestino);
  if (!country) throw refuse(422, 'Escolha o país de destino');
  // A country without `only` takes every currency.
  if (country.only && !country.only.includes(given.codigoTipoMoedaOperacao)) throw refuse(422, 'Este país não recebe esta moeda');
  // Written as a negation so that NaN is refused too. The limit itself is still allowed.
  if (!(amount > 0) || amount > most) throw refuse(422, 'Valor fora dos limites desta finalidade');
  if (hasRateChanged(bank, given)) throw refuse(422, 'A cotação mudou. Confira o novo valor.');
  const account = given.numeroContaBeneficiario;
  if (!account) throw refuse(422, 'Informe a conta de destino');
  // The order's own flag can add the IBAN requirement but can't lift it: with 'N', a country that
  // has `wantsIban` still needs a valid one.
  if ((country.wantsIban || given.indicadorExigenciaCodigoIban === 'S') && !isValidIBAN(account))
    throw refuse(422, 'O IBAN não é válido');
  if (!readComplement(given.textoComplemento).nmBnfc) throw refuse(422, 'Informe quem vai receber');
  return given;
}

/**
 * Orders without a name are refused on saving, so the fallback mainly satisfies the type.
 */
const nameOf = (given: ExchangeDossier) => readComplement(given.textoComplemento).nmBnfc ?? '';
/**
 * Turns a nature of the register into the fields of the bank's answer. The group and the payer
 * type are the same for all natures here.
 */
const wire = ({ code, name }: { code: number; name: string }) => ({
  codigoFatoOperacionalCambio: code,
  textoFatoOperacionalCambioReduzido: name,
  codigoGrupoOperacionalCambio: 90,
  codigoTipoPagadorRecebedor: 1,
});

/**
 * Builds a beneficiary from an earlier remittance, in the form a new order needs. The old
 * complement is spread first, so the party and nature name of the remittance replace whatever it
 * held under those two keys.
 */
function beneficiaryOf(past: KeptRemittance) {
  const complement = readComplement(past.complement);
  return {
    nomeBeneficiario: past.party,
    nomePais: countryName(past.country),
    codigoPaisDestino: past.country,
    codigoTipoPagadorRecebedor: 1,
    numeroContaBeneficiario: past.account,
    textoCodigoSwift: past.swift,
    textoCodigoCompensacao: past.clearing,
    textoComplemento: JSON.stringify({ TLA: { ...complement, nmBnfc: past.party, nmTxFatoOprlCmb: past.nature.name } }),
  };
}

export const answers = [
  answer(sale.listarNaturezas, ({ customer }) => ({ listaNatureza: naturesFor(customer).map(wire) }), {
    fields: { codigoTipoOperacaoCambial: SALE },
  }),
  answer(
    sale.recuperarNaturezaMesmaPessoa,
    ({ asker }) => ({
      ...wire(findNature(OWN_NATURE)),
      nomeBeneficiarioFornecedor: asker.name,
      textoEnderecoBeneficiario: '',
      textoCidadeBeneficiario: '',
    }),
    { fields: { codigoTipoOperacaoCambial: SALE, codigoTipoMoedaOperacao: ANY, valorOperacaoMoedaEstrangeira: ANY } },
  ),
  answer(sale.buscarValorMaximoPorNatureza, ({ body }) => ({
    valorMaximoOperacao: reais(findNature(body.codigoFatoOperacionalCambio).most),
  })),
  answer(sale.buscaMoedasFeriadoRequest, ({ bank }) => ({
    listaMoeda: ratesOn(bank).map(({ code, sign }) => ({
      codigoMoedaEstrangeira: code,
      indicadorFeriado: sign === 'GBP' ? 'S' : 'N',
    })),
  })),
  answer(
    sale.buscaBeneficiariosRequest,
    ({ bank, customer, body }) => {
      // Past remittances count only if nature and currency both match the new order. Those without
      // an account are left out, as they couldn't fill in a destination.
      const known = remittancesOf(bank, customer).filter(
        ({ nature, currency, account }) =>
          nature.code === body.codigoFatoOperacionalCambio && currency === body.codigoTipoMoedaOperacao && account,
      );
      // Keeps the first remittance for each account. With accounts A, B, A the places 0 and 1 stay
      // and 2 is dropped, because `findIndex` gives 0 for it. Confirming puts new remittances in
      // front, so the details used last win over older ones.
      const each = known.filter(({ account }, place) => known.findIndex((other) => other.account === account) === place);
      // Having no earlier beneficiary is answered as a refusal with 404, not as an empty list.
      if (each.length === 0) throw refuse(404, 'Nenhum beneficiário anterior');
      return { listaBeneficiario: each.map(beneficiaryOf) };
    },
    { fields: { codigoTipoPagadorRecebedor: ANY } },
  ),
  answer(sale.listarPaises, () => ({
    listaPais: countries.map(({ code, name, wantsIban }) => ({
      codigoPais: code,
      nomePais: name,
      indicadorExigenciaCodigoIban: wantsIban ? 'S' : 'N',
    })),
  })),
  answer(sale.listarMoedaPorPais, ({ body }) => {
    // An unknown country and a country without restrictions both give an empty list, so empty
    // doesn't mean that no currency is accepted.
    const { only = [] } = countries.find(({ code }) => code === body.codigoPaisComRestricaoEntrada) ?? {};
    return { listaMoeda: only.map((codigoMoedaEstrangeira) => ({ codigoMoedaEstrangeira })) };
  }),
  answer(
    sale.listarPagadorRecebedor,
    () => ({
      listaPagadorRecebedor: [
        { codigoTipoPagadorRecebedor: 1, textoTipoPagadorRecebedor: 'Uma pessoa' },
        { codigoTipoPagadorRecebedor: 2, textoTipoPagadorRecebedor: 'Uma empresa ou instituição' },
      ],
    }),
    { fields: { codigoTipoInterface: CANAL } },
  ),
  answer(sale.recuperarControleSistemas, () => ({ numeroControle: 1 }), { fields: { siglaSistema: SYSTEM } }),
  answer(sale.validarContaKovEua, ({ bank, body }) => ({
    indicadorContaValida: findOwnUnitAccount(bank, body.numeroConta) !== undefined,
  })),
  answer(sale.listarAjudaBanco, ({ body }) => ({
    textoTitulo: 'Onde encontro estes dados?',
    textoAjuda: `${help[body.textoAssunto] ?? help.SWIFT} Na dúvida, peça para quem vai receber: o banco de destino informa.`,
  })),
  answer(sale.gravaDossieRequest, ({ bank, customer, body }) => {
    // Checked before the order is looked at, so nothing is saved or changed while exchange is
    // closed.
    if (isClosedFor(bank, customer)) throw refuse(422, 'O câmbio está fechado');
    const given = checked(bank, body);
    const all = dossiersOf(customer);
    // The number decides between changing and creating: a number found among this customer's
    // dossiers is kept, while a missing or unknown one leads to a new dossier with a fresh number.
    const known = all.find(({ number }) => number === given.numeroIdentificadorDossieCambio);
    const number = known?.number ?? newNumber(bank);
    if (known) Object.assign(known, { given });
    else all.push({ number, given, documents: [] });
    // 'S' covers both kinds of requirement, terms and documents. Asking for the terms afterwards
    // tells the caller which of the two it is.
    const { wants } = findNature(given.codigoFatoOperacionalCambio);
    return { numeroIdentificadorDossieCambio: number, indicadorDocumentoObrigatorio: wants ? 'S' : 'N' };
  }),
  answer(sale.excluirDossieRequest, ({ customer, body }) => {
    const all = dossiersOf(customer);
    // `findDossier` throws if the number is unknown, so `indexOf` can't give -1 here. With -1,
    // `splice` would remove the last dossier instead.
    all.splice(all.indexOf(findDossier(customer, body.numeroIdentificadorDossieCambio)), 1);
    return {};
  }),
  answer(sale.recuperarTermo, ({ customer, body }) => {
    const { given } = findDossier(customer, body.numeroIdentificadorDossieCambio);
    // An answer without `listaDoTermo` has a meaning: `saveDossier` takes it as a sign that
    // documents are needed instead of terms.
    if (findNature(given.codigoFatoOperacionalCambio).wants !== 'term') return {};
    return { listaDoTermo: terms };
  }),
  answer(sale.gravarAceite, ({ customer, body }) => {
    // Changes the stored dossier itself, where the confirmation looks for it.
    findDossier(customer, body.numeroIdentificadorDossieCambio).accepted = true;
    return {};
  }),
  answer(sale.listarDocumentosDossie, () => ({ listaDocumento: papers })),
  answer(
    sale.enviarDocumentoDossie,
    ({ customer, body }) => {
      // Only the type of the document is kept, not its content. Sending a type twice does no harm,
      // since the confirmation only asks whether it is present.
      findDossier(customer, body.numeroIdentificadorDossieCambio).documents.push(body.codigoTipoDocumento);
      return {};
    },
    { fields: { codigoTipoDocumento: ANY, textoConteudoArquivo: ANY } },
  ),
  answer(sale.recuperarParametrosConfirmacao, ({ bank, customer, body }) => {
    const { given } = findDossier(customer, body.numeroIdentificadorDossieCambio);
    // Uses the same calculation as the confirmation, so the total shown here is the one that must
    // come back in `valorTotalDebito`.
    const { rate, tax, foreign, price, iof, total } = termsOf(bank, given);
    return {
      valorTaxaCambio: rate,
      siglaMoeda: findCurrency(given.codigoTipoMoedaOperacao).sign,
      valorOperacaoMoedaEstrangeira: inForeign(foreign),
      valorMoedaNacional: reais(price),
      percentualIof: tax,
      valorIof: reais(iof),
      valorTarifa: reais(FEE),
      valorTotalDebito: reais(total),
      valorEfetivoTotal: Number((total / foreign).toFixed(4)),
      nomeBeneficiario: nameOf(given),
      nomePais: countryName(given.codigoPaisDestino),
      numeroContaBeneficiario: given.numeroContaBeneficiario ?? '',
      textoFatoOperacionalCambioReduzido: findNature(given.codigoFatoOperacionalCambio).name,
      dataPrevistaCredito: wireDay(afterBankingDays(bank.clock.now(), 2)),
    };
  }),
  answer(sale.confirmarDossieVenda, ({ bank, customer, account, body }) => {
    // All refusals come before the first change. If one is thrown, the dossier stays as it was and
    // the customer can complete it and confirm again.
    const dossier = findDossier(customer, body.numeroIdentificadorDossieCambio);
    const { number, given } = dossier;
    const nature = findNature(given.codigoFatoOperacionalCambio);
    const { foreign, total } = termsOf(bank, given);
    if (nature.wants === 'term' && !dossier.accepted) throw refuse(422, 'Falta aceitar o termo da remessa');
    // Every paper is needed, in whatever order: 201 alone is still incomplete, 202 and then 201 is
    // enough. The result matters only for natures that want documents.
    const isMissing = papers.some(({ codigoTipoDocumento }) => !dossier.documents.includes(codigoTipoDocumento));
    if (nature.wants === 'documents' && isMissing) throw refuse(422, 'Faltam documentos da remessa');
    // Compared in cents and with the fee included, so the customer can't be debited an amount
    // other than the one sent with the confirmation.
    if (cents(body.valorTotalDebito) !== total) throw refuse(422, 'O valor da remessa mudou. Confira de novo.');
    const party = nameOf(given);
    // This one object is shared by `send`, `callOff` and the register, so later changes of state
    // or date show up in the customer's list without another write.
    const remittance: KeptRemittance = {
      number,
      letter: SALE,
      state: EstadoRemessa.LIQUIDADA,
      date: bank.clock.now(),
      party,
      currency: given.codigoTipoMoedaOperacao,
      foreign,
      total,
      nature,
      country: given.codigoPaisDestino ?? 0,
      account: given.numeroContaBeneficiario,
      swift: given.textoCodigoSwift,
      clearing: given.textoCodigoCompensacao,
      complement: given.textoComplemento,
    };
    // Passed to `giveOrder` instead of being called here, because the order may have to wait for a
    // signature. The money moves only in this function.
    const send = () => {
      bank.move({
        from: account,
        amount: total,
        counterpart: party,
        description: 'Remessa ao exterior',
        reference: String(number),
        isSent: true,
        meaning: meaningOf(remittance),
      });
      // The date set above is that of the confirmation; this replaces it with the moment at which
      // the money left.
      remittance.date = bank.clock.now();
      analyse(bank, account, remittance);
    };
    // What `giveOrder` gets to describe the remittance, including the destination and purpose as
    // conditions.
    const order = {
      title: `Remessa de ${inCurrency(inForeign(foreign), signOf(remittance.currency))} ao exterior`,
      amount: total,
      receiver: party,
      reference: `remittance ${number}`,
      conditions: [
        `Conta de destino: ${remittance.account ?? 'não informada'}, ${countryName(remittance.country)}`,
        `Finalidade: ${nature.name}`,
      ],
      // The exchange rate changes every day.
      isForToday: true,
      // Only the state and the refusal change. There is nothing to pay back, since `send` hasn't
      // moved the money.
      callOff(reason = 'Sua empresa excluiu esta remessa em “Pendências”') {
        remittance.state = EstadoRemessa.RECUSADO;
        remittance.refusal = `${reason}. Nada saiu da conta.`;
      },
    };
    // The remittance was created as LIQUIDADA, and a truthy result replaces that with the waiting
    // state.
    if (bank.giveOrder(customer, order, send)) remittance.state = AWAITS_SIGNATURE;
    // Comes after `giveOrder`, so a refusal thrown there leaves the dossier in place. Once it is
    // removed, confirming the same number again ends in 404 and can't send the money twice.
    const all = dossiersOf(customer);
    all.splice(all.indexOf(dossier), 1);
    remittancesOf(bank, customer).unshift(remittance);
    return { nomeEstadoDossie: remittance.state };
  }),
];

/**
 * Keyed by the subject that the customer asks about; an unknown subject gets the SWIFT text. Being
 * declared below `answers` is no problem, because it is read only when an answer runs.
 */
const help: Record<string, string> = {
  SWIFT: 'O código SWIFT, também chamado de BIC, identifica o banco: são 8 ou 11 letras e números.',
  IBAN: 'O IBAN começa com as letras do país e traz banco, agência e conta em um só código.',
  ABA: 'O código ABA, ou routing number, tem 9 números e aparece nos cheques e no aplicativo do banco.',
  KOV_EUA: 'O número da conta no Kov EUA aparece no começo do extrato e no aplicativo, em "Minha conta".',
};

/**
 * Shown for natures that want a term. Acceptance is recorded once for the whole dossier, not for
 * each term.
 */
const terms = [
  {
    codigoTermo: 11,
    textoTitulo: 'Declaração de finalidade',
    textoTermo: 'Declaro que o dinheiro será usado para a finalidade informada e que guardarei os comprovantes por cinco anos.',
  },
  {
    codigoTermo: 12,
    textoTitulo: 'Condições da operação de câmbio',
    textoTermo:
      'A taxa de câmbio vale a partir da confirmação. Se o banco de destino devolver o dinheiro, a tarifa não é cobrada.',
  },
];

/**
 * Serves as both the list shown to the customer and the list checked on confirming, so a paper
 * added here becomes required at once.
 */
const papers = [
  { codigoTipoDocumento: 201, nomeDocumento: 'Carta de aceite ou contrato com a escola' },
  { codigoTipoDocumento: 202, nomeDocumento: 'Boleto ou fatura do curso' },
];
