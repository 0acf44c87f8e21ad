/*
 * Tests the car insurance sale from the contact data to the signed policy. Some tests call the
 * operations and helpers directly, others drive the rendered screens, and both kinds talk to a
 * simulated bank. A test replaces the answer to one request with gateway.at and a second argument;
 * the same call without it brings back the normal answer. The order within a test matters, because
 * the bank's clock, its quotes and its policies change as the test goes on.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { AnalyticsCentral } from '@/core/analytics';
import { Money } from '@/core/text';
import { withChoices } from '@/journeys/flow/choices';
import { field, press, see, type } from '@/journeys/flow/testing';
import { answering, gateway, sandbox, without } from '@/journeys/testing';
import { policiesOf } from '../policies/sandbox';
import { canPay } from '../quote/payment/payment';
import { enterInsurance, goOnTo, prepareInsurance, signInsurance } from '../testing';
import { cotacaoFrom, proposalSections } from './AutoProposalDetailScreen';
import { type AutoDraft, tagsSegAuto } from './draft';
import { findStreets, listCities } from './driver/AddressSearchScreen';
import { driverPages, quoteDriver } from './driver/driver';
import {
  calculatePlans,
  changeProposalRequest,
  consultAddress,
  consultVehicleQuoteInsuranceRequest,
  detailQuotesRequest,
  formOfPaymentConsultRequest,
  includeChooseDebitDayRequest,
  includeInsuranceData,
  includePreviousInsurance,
  listGarageAndResidenceTypes,
  listMunicipiosRequest,
  listPlasticRequest,
  listStartedQuotes,
  listUfRequest,
  proposalRequest,
  queryVehicleDataIncludeRequest,
  searchInformationOfCostumesRequest,
  sendCustomerData,
} from './operations';
import { instalmentPlan, loadAutoPayment } from './payment';
import { planSections, writeOption } from './plans/plans';
import { autoSale } from './product';
import { PAYMENT_CODES } from './records';
import { beginQuote, contactBody, emailsOf, firstContact, mobilesOf } from './start/contact';

// Runs while the module is loaded, before the body of any test.
prepareInsurance();

/**
 * The result is the customer's record in the simulated bank, which later serves to compare cards
 * and policies.
 */
const enter = () => enterInsurance('marina', 'AutoInsuranceQuote');
/**
 * Gives the same answer to each question on view that offers this text. The clicks are awaited one
 * after another and not fired together.
 */
const answerAll = async (text: string) => {
  for (const option of await see(text)) await waitFor(() => option.click());
};
/**
 * In these tests kind 3 is a mobile line and kind 1 is not. The preferred flag is "S" or "N".
 */
const line = (kind: number, ddd: number, number: number, preferred = 'N') => ({
  listaCodigoLinhaComunicacao: kind,
  listaIndicadorPreferencial: preferred,
  listaNumeroDiscagemDiretaDistancia: ddd,
  listaNumeroTelefone: number,
});

test('only mobile numbers are offered, the preferred one first; the secondary one is the first in the list', () => {
  // The e-mail list has an entry but its count is 0. The count wins, so no address is offered
  // below.
  const known = {
    emails: { listaEmail: ['a@b.com'], quantidadeRegistro: 0 },
    telefones: { listaTelefones: [line(1, 61, 33001010, 'S'), line(3, 61, 999990000), line(3, 11, 988887777, 'S')] },
  };
  expect(firstContact(known)).toEqual({ ddd: '11', phone: '98888-7777', email: '' });
  expect(mobilesOf(known).map(({ label }) => label)).toEqual(['(11) 98888-7777', '(61) 99999-0000']);
  expect(emailsOf(known)).toEqual([]);
  const typed = { ddd: '21', phone: '97777-6666', email: 'c@d.com' };
  // The typed number loses its hyphen. The secondary number is 999990000, the first mobile in list
  // order, and not the preferred one that heads the choices on screen.
  expect(contactBody(typed, known)).toMatchObject({
    numeroTelefoneContatoProposta: '977776666',
    numeroTelefoneSecundario: 999990000,
    codigoDddtelefoneSecundario: 61,
  });
  // Without a usable mobile, here a line of another kind or an area code of 0, the typed number is
  // repeated as the secondary one. It is then a string, while a number from the list stays
  // numeric.
  for (const unusable of [line(1, 61, 33001010), line(3, 0, 999990000)])
    expect(contactBody(typed, { telefones: { listaTelefones: [unusable] } })).toMatchObject({
      numeroTelefoneSecundario: '977776666',
      codigoDddtelefoneSecundario: '21',
    });
});

test('guarantees are in the right order, and amounts are distinguished from other texts', () => {
  const coverage = (codigoCobertura: number, numeroOrdemCobertura: number, text: string) => ({
    codigoCobertura,
    numeroOrdemCobertura,
    textoDescricaoCobertura: text,
    textoDescricaoOpcao: '1.200.000,00',
  });
  // The entry with coverage code 0 and the one with order 0 must both disappear. The other two are
  // listed out of order, so Casco (1) has to move ahead of Vidros (2).
  const plan = {
    numeroCotacaoSeguradora: '1',
    textoDescricaoPlano: 'Auto Leve',
    valorPremioTotal: 1,
    codigoTipoPlano: 1,
    listaCobertura: [
      coverage(5, 2, 'Vidros'),
      coverage(9, 1, 'Casco'),
      coverage(0, 3, 'Uso interno'),
      coverage(7, 0, 'Rascunho'),
    ],
  };
  const cotacao = { item: {}, textoDescricaoFranquia: 'Franquia', valorFranquiaTotal: 0 };
  const [guarantees] = planSections(plan, { dadosCotacao: { resultado: { cotacao } } });
  expect(guarantees.rows.map(({ label }) => label)).toEqual(['Casco', 'Vidros']);
  // A text that looks like an amount gets the currency sign. A duration and an empty text pass
  // through unchanged.
  expect(['1.200.000,00', '7 dias', ''].map(writeOption)).toEqual(['R$ 1.200.000,00', '7 dias', '']);
});

test('a quote without a product version or a price can still be continued', () => {
  const dadosVeiculo = { textoVeiculo: 'Aurora', textoTipoFranquiaSeguro: 'Reduzida', valorFranquiaCobertura: 1500 };
  const started = { numeroSequencialCotacaoLista: 7, dadosVeiculo };
  // Leaves out both the product version and the list of guarantees.
  const detail = {
    numeroCotacaoSeguradora: '73',
    cotacaoSeguro: { dadoResposta: { textoCodigoOfertaCoberturaSeguro: 'Auto Leve' } },
  };
  expect(cotacaoFrom(started, detail)).toEqual({
    numeroSequencialCotacao: 7,
    numeroCotacaoSeguradora: '73',
    codigoVersao: 0,
  });
  // No payment is passed, so the first section ends after the yearly term, without a price row.
  const [plan, guarantees, deductible] = proposalSections(started, detail);
  expect(plan.rows.map(({ label }) => label)).toEqual(['Aurora', 'Vigência Anual']);
  expect(guarantees.rows).toEqual([]);
  expect(deductible.rows).toEqual([{ label: 'Franquia Reduzida', value: 'R$ 1.500,00' }]);
});

// In the second case the instalment is 0, so the label falls back to the first payment of 40. Only
// an interest of exactly 0 reads as interest-free: both -1 and a missing value read "c/ juros".
// The space at the end belongs to the label.
test.each([
  [{ valorParcela: 100, valorJuro: 0 }, '3X R$ 100,00 • s/ juros '],
  [{ valorParcela: 0, valorJuro: -1 }, '3X R$ 40,00 • c/ juros '],
  [{ valorParcela: 100 }, '3X R$ 100,00 • c/ juros '],
])('an instalment of %j reads "%s"', (amounts, label) => {
  expect(instalmentPlan({ codigoTipoPagamento: 2, codigoParcela: 3, valorEntradaPremio: 40, ...amounts }).label).toBe(label);
});

test('the cities of a state are loaded page by page, and loading stops if the server never ends the list', async () => {
  await sandbox.logIn('marina');
  const cities = await listCities('SP');
  expect(cities.map(({ label }) => label)).toEqual(['Campinas', 'São Paulo']);
  // The search text has no accent and is in lower case, yet it finds "Barão".
  expect(await findStreets('SP', cities[0].id, 'barao')).toMatchObject([{ nomeLogradouro: 'Rua Barão de Jaguara' }]);
  // Two requests were needed to collect this state's cities, so the first answer was not the whole
  // list.
  expect(gateway.sent(listMunicipiosRequest)).toBe(2);
  // Each answer names the same city as the point to continue from, so following it blindly would
  // never finish. The repeated city must also appear just once in the result.
  const endless = { controle: { qtRegistros: 1 }, saida: { sai: [{ cdMun: 1, nmMun: 'Jacutinga' }] } };
  gateway.at(listMunicipiosRequest, answering(200, { ...endless, entradaRechamada: { rechamada: { eo304NmMun: 'Jacutinga' } } }));
  expect(await listCities('MG')).toEqual([{ id: '1', label: 'Jacutinga' }]);
});

// The last column is the expected number of requests for garage and residence types. They aren't
// requested for a customer who isn't asked about them.
test.each([
  ['marina', ['Você mora em', 'O carro fica em garagem?', 'CEP'], 1],
  ['bento', ['CEP'], 0],
] as const)('%s, in the pilot or not, has to answer %j', async (name, titles, requests) => {
  await sandbox.logIn(name);
  const cotacao = { numeroSequencialCotacao: 1, numeroCotacaoSeguradora: '7300001', codigoVersao: 3 };
  const [place] = await driverPages({ cotacao });
  expect(place.questions.map(({ title }) => title)).toEqual(titles);
  expect([gateway.sent(consultAddress), gateway.sent(listGarageAndResidenceTypes)]).toEqual([1, requests]);
});

test('a customer gets a quote for a car; an old quote is renewed, and it is sold with the plan that the customer sees', async () => {
  // The spy still calls the real method and merely records the tokens.
  const tags = vi.spyOn(AnalyticsCentral.getInstance(), 'sendAdjustEventWithToken');
  await enter();
  await goOnTo('CONFIRME SEUS DADOS DE CONTATO');
  // The country code is dropped, and the area code moves into its own field.
  await type('Telefone', '+55 (11) 98765-4321');
  // A number from abroad changes nothing, and neither does one with too many digits.
  for (const wrong of ['+1 212 555 0100', '(21) 99999-88887']) await type('Telefone', wrong);
  const contact = ['DDD', 'Telefone'].map((label) => screen.getByLabelText<HTMLInputElement>(label).value);
  expect(contact).toEqual(['11', '98765-4321']);
  await see('Escolher entre meus contatos');
  // The insurer doesn't know the car of a new quote.
  gateway.at(consultVehicleQuoteInsuranceRequest, answering(422, { error: 'Cotação sem veículo' }));
  // The insurer's own message is shown, and the customer stays on the step until the request
  // succeeds.
  await goOnTo('Cotação sem veículo');
  gateway.at(consultVehicleQuoteInsuranceRequest);
  await press('OK');
  await see('Selecione a marca do veículo');
  await press('Marca');
  await press('Araguá');
  await press('Modelo e versão');
  await press('Lírio 1.0');
  await press('Ano de fabricação');
  await press('2025');
  await press('Ano do modelo');
  await press('2026');
  // Changing the year resets the model year, which may no longer be possible.
  await press('Ano de fabricação');
  await press('2024');
  await press(/^Avançar$/i);
  await press(/^Voltar$/i);
  await press('Ano do modelo');
  await press('2025');
  await goOnTo('Araguá Lírio 1.0');
  gateway.at(consultAddress, answering(422, { error: 'Endereço indisponível' }));
  await goOnTo('Endereço indisponível');
  await press('OK');
  gateway.at(consultAddress);
  await type('CEP', '13010100');
  gateway.at(listUfRequest, answering(422, { error: 'Estados indisponíveis' }));
  await press('Não sei o CEP');
  await see('Estados indisponíveis');
  await press('OK');
  (await field('Voltar')).click();
  await press('Casa');
  await press('Sim, com portão');
  await goOnTo('Você é quem mais dirige o carro?');
  // "Sim" to both questions avoids the follow-up questions about another driver's CPF and birth
  // date, which hang on "Não".
  await answerAll('Sim');

  // After six days the quote has expired. The customer learns this on trying to go on, and
  // continuing leads back to the first page.
  sandbox.bank.clock.advance(6);
  await press(/^Avançar$/i);
  await see(/^Esta cotação não vale mais/);
  await press(/^Continuar$/i);
  await see('Vamos cotar o seguro do seu carro');
  // One calculation has been sent so far: the expired quote isn't calculated again until the
  // customer has gone through the pages.
  expect(gateway.sent(calculatePlans)).toBe(1);

  // The fields keep their values.
  await goOnTo('CONFIRME SEUS DADOS DE CONTATO');
  await see('Escolher entre meus contatos');
  await goOnTo('Lírio 1.0');
  await goOnTo('Araguá Lírio 1.0');
  await goOnTo('Você mora em');
  await goOnTo('Você é quem mais dirige o carro?');
  // Opening the plan page already sends a plan to the insurer, so this failure appears before the
  // customer has picked one.
  gateway.at(changeProposalRequest, answering(422, { error: 'Plano indisponível' }));
  await goOnTo('Plano indisponível');
  gateway.at(changeProposalRequest);
  await press(/^Auto Leve/);
  await see('Garantias');
  const sent = () => tags.mock.calls.map(([token]) => token);
  // The customer has pressed just "Auto Leve" by now, but this tag must have gone out exactly
  // once, in spite of the failed first attempt.
  expect(sent().filter((token) => token === tagsSegAuto.KovSegAutoBTMAutoPleno)).toHaveLength(1);

  // The insurer has changed the plan, but its figures can't be loaded.
  gateway.at(proposalRequest, answering(500));
  await press(/^Auto Total/);
  await press('Tentar de novo');
  // Clicks each such button found, without waiting in between. The retry message must still be
  // there afterwards, as the customer can't go on with a plan whose figures are unknown.
  for (const next of await see(/^Avançar$/i)) fireEvent.click(next);
  await see('Tentar de novo');
  gateway.at(proposalRequest);
  // The insurer doesn't change the plan back either, although the figures of the former one are known.
  gateway.at(changeProposalRequest, answering(422, { error: 'Plano indisponível' }));
  await press(/^Auto Leve/);
  await see('Plano indisponível');
  for (const next of await see(/^Avançar$/i)) fireEvent.click(next);
  await see('Plano indisponível');
  // The first of two choices takes longer to arrive.
  const pauses = [50, 0];
  // The first request waits 50 ms and the second none, so sent side by side they would reach the
  // insurer in reverse and "Auto Total" would overwrite the later choice. Further requests find
  // the array empty, and an undefined delay counts as zero.
  gateway.at(changeProposalRequest, (pass) => new Promise((resolve) => setTimeout(resolve, pauses.shift())).then(pass));
  await press(/^Auto Total/);
  await press(/^Auto Pleno/);
  // This spare car period belongs to "Auto Pleno"; "Auto Total" has "15 dias".
  await see('7 dias');
  await goOnTo('Complete os dados do carro');
  // The quote in progress is the last one in the list. Asking the insurer for it shows which plan
  // will really be sold, whatever the screen says.
  const { numeroSequencialCotacaoLista: numeroSequencialCotacao } = (await listStartedQuotes()).at(-1) ?? {};
  const { cotacaoSeguro } = await detailQuotesRequest({ numeroSequencialCotacao: Number(numeroSequencialCotacao) });
  expect(cotacaoSeguro.dadoResposta.textoCodigoOfertaCoberturaSeguro).toBe('Auto Pleno');

  // Whoever has just chosen the plan can also sign it if the insurer doesn't describe the quote again.
  gateway.at(detailQuotesRequest, answering(422, { error: 'Cotação em processamento' }));
  await type('Número do chassi', '9KVBR10A0PK004821');
  await answerAll('Não');
  await goOnTo(/^Você tem um seguro vigente/);
  await answerAll('Não');
  await goOnTo('Selecione uma opção de parcelamento');
  await press('Parcelamento');
  await press(/^10X/);
  await press('Cartão de crédito Kovara');
  await goOnTo('Plano Auto Pleno');
  // The detail request still fails here, so this guarantee must come from the plan chosen earlier.
  await see('7 dias');
});

test("a car's papers aren't taken for those of another car", () => {
  const { steps } = autoSale.product;
  const at = (name: string) => steps.findIndex((step) => step.name === name);
  const car = { codeBrandVehicle: 1, yearManufacturing: 2025, yearModel: 2025 };
  const papers = { board: 'ABC1D23', chassis: '9KVBR10A0PK004821' };
  // Each call saves the choices of one step, named by its position. The papers belong to a later
  // step than the car.
  let draft: AutoDraft = withChoices<AutoDraft>({ steps }, {}, { vehicle: car }, at('AutoVehicleScreen'));
  draft = withChoices({ steps }, draft, { papers }, at('AutoChassisScreen'));
  // A new object with the same values counts as the same car, so going through the vehicle step
  // again without a change keeps the papers.
  draft = withChoices({ steps }, draft, { vehicle: { ...car } }, at('AutoVehicleScreen'));
  expect(draft.papers).toEqual(papers);
  // Another brand code makes it another car, and the papers are dropped.
  draft = withChoices({ steps }, draft, { vehicle: { ...car, codeBrandVehicle: 2 } }, at('AutoVehicleScreen'));
  expect(draft.papers).toBeUndefined();
});

test('an existing quote is bought by card, after adding the chassis number and the previous insurance', async () => {
  const marina = await enter();
  await press(/^Aurora Brisa/);
  await see('Vigência Anual');
  await press(/^Contratar$/i);
  // Spaces alone count as an empty field.
  await type('Número do chassi', '  ');
  await press(/^Avançar$/i);
  await see("O campo 'Número do chassi' é obrigatório.");
  await press('OK');
  // Spaces inside the chassis number don't stop the customer from going on.
  await type('Número do chassi', '9KV BR10A0 PK004821');
  await press('Não');
  await goOnTo(/^Você tem um seguro vigente/);
  // Unlike "Não", this answer needs details of the former insurance: the insurer, the bonus class
  // and the end date.
  await press('Sim');
  await press('Seguradora');
  await press('Montante Seguros');
  await press('Classe de bônus');
  await press('Classe 3');
  await press('Fim da vigência');
  await press('20');
  await press('Confirmar');
  await answerAll('Sim');
  await goOnTo('Selecione uma opção de parcelamento');
  await press('Parcelamento');
  await press(/^10X/);
  // A card from another bank also asks for its brand. The ten instalments chosen before must
  // survive the change of payment method.
  await press('Cartão de crédito de outro banco');
  await see('Bandeira');
  await see(/^10X/);
  await press('Cartão de crédito Kovara');
  // The plan's name is also shown if the insurer doesn't list its guarantees.
  gateway.at(detailQuotesRequest, without('coberturas'));
  await goOnTo('Plano Auto Leve');
  await press(/^Li e aceito/);
  await press(/^Contratar por 10x/);
  await signInsurance();
  await see('Seguro auto contratado');
  // The inspection places are not mentioned at the end of this purchase.
  expect(screen.queryByText(/postos de vistoria/i)).toBeNull();

  const policy = policiesOf(sandbox.bank, marina).at(-1);
  // The policy must be charged to the customer's own card, the same one that gets the purchase in
  // ten instalments below.
  expect(policy).toMatchObject({ group: 'auto', plan: 'Leve Aurora Brisa 1.0', payments: { payer: { card: marina.cards[0] } } });
  expect(marina.cards[0].purchases.at(-1)).toMatchObject({ description: 'Seguro auto', instalments: 10 });
  // The draft outlives the purchase in the store, so the full card number must not be kept in it.
  expect(JSON.stringify(autoSale.flow.drafts.getState())).not.toContain(marina.cards[0].number);
});

test("a quote that was left before its car was known isn't offered again", async () => {
  const known = { numeroSequencialCotacaoLista: 2, dadosVeiculo: { textoVeiculo: 'Aurora Brisa' } };
  gateway.at(
    listStartedQuotes,
    answering(200, { listaCotacao: [{ numeroSequencialCotacaoLista: 1, dadosVeiculo: null }, known] }),
  );
  await enter();
  // Waiting for the second quote first proves that the list has loaded; otherwise the absence of
  // the first would mean nothing.
  await see('Cotação 2');
  expect(screen.queryByText('Cotação 1')).toBeNull();
});

test('later requests only contain what identifies the quote, whatever else the insurer has answered to a new one', async () => {
  await sandbox.logIn('marina');
  const cotacao = { numeroSequencialCotacao: 1, numeroCotacaoSeguradora: '7300001', codigoVersao: 3 };
  // The message is an extra field that must not slip into the stored quote. The exact comparison
  // below would fail if it did.
  gateway.at(sendCustomerData, answering(200, { ...cotacao, textoMensagemRetorno: 'Cotação incluída' }));
  const begun = await beginQuote({ contactData: { ddd: '61', phone: '99999-0000', email: 'a@b.com' } });
  expect(begun).toEqual({ cotacao });
});

/**
 * The payment type isn't one the app knows. The first payment is 110 and the other two are 100
 * each, so the plan totals 310.
 */
const OF_AN_UNKNOWN_TYPE = { codigoTipoPagamento: 71, codigoParcela: 3, valorParcela: 100, valorEntradaPremio: 110 };

test("if there is no plan for the car the customer is told, and if the cards can't be loaded other payment methods remain", async () => {
  await sandbox.logIn('marina');
  const cotacao = { numeroSequencialCotacao: 1, numeroCotacaoSeguradora: '7300001', codigoVersao: 3 };
  gateway.at(calculatePlans, answering(200, { listaCotacao: [] }));
  await expect(quoteDriver({ cotacao })).rejects.toThrow('A seguradora não tem um plano para este carro.');
  // Without the operator's name, the label falls back to "Cartão" and four digits.
  gateway.at(listPlasticRequest, without('textoNomeOperadoraCartao'));
  expect((await loadAutoPayment({ cotacao })).methods[0].sources[0].label).toMatch(/^Cartão \d{4} /);
  gateway.at(listPlasticRequest, answering(500, {}));
  gateway.at(formOfPaymentConsultRequest, answering(200, { listaFormaPagamento: { listaParcelas: [OF_AN_UNKNOWN_TYPE] } }));
  const { methods, plans } = await loadAutoPayment({ cotacao });
  // If the card list fails, the rest of the page must still load. The customer's own cards drop
  // out, while the account and another bank's card can still be used.
  expect(methods.filter(canPay).map(({ kind }) => kind)).toEqual(['account', 'other card']);
  expect(plans(methods[1])).toMatchObject([{ payments: [110, 100, 100].map((reais) => Money.cents(reais)) }]);
});

test('a car is insured for another year before its insurance ends, without a gap; an old price is no longer valid', async () => {
  const marina = await sandbox.logIn('marina');
  // A function, because the policies have to be read again after the purchases.
  const cars = () => policiesOf(sandbox.bank, marina).filter(({ group }) => group === 'auto');
  async function prepare() {
    const known = await searchInformationOfCostumesRequest();
    // The version is left out, and the remaining identifiers are spread into each of the following
    // requests. Those requests build on the quote created here, so it must come first.
    const { codigoVersao: _, ...quote } = await sendCustomerData(contactBody(firstContact(known), known));
    const car = { codigoProdutor: '1', codigoMarca: 101, anoProdutor: 2025, anoModelo: 2025 };
    await queryVehicleDataIncludeRequest({ ...quote, ...car });
    await includeInsuranceData({ ...quote, textoPlaca: '', textoChassi: '9KVBR10A0PK004821', listaResposta: [] });
    await includePreviousInsurance({ ...quote, indicadorSeguroAnterior: 'N' });
    return quote;
  }
  const buy = (quote: Awaited<ReturnType<typeof prepare>>) => {
    const payment = {
      codigoPagamento: PAYMENT_CODES.account,
      quantidadeParcelaSelecionado: 1,
      indicadorEfetivacaoPendenciaBonus: 'N',
    };
    return includeChooseDebitDayRequest({ ...quote, ...payment, diaDebito: 5, diaPreferencial: 5 }, '11223344');
  };
  // The first insurance of the car requires an inspection; the renewal further down doesn't.
  expect(await buy(await prepare())).toMatchObject({ indicadorVistoria: 'S' });
  // After 300 days the policy still has too long to run, so a second one for the same car is
  // refused.
  sandbox.bank.clock.advance(300);
  await sandbox.logIn('marina');
  const early = await prepare();
  await expect(buy(early)).rejects.toThrow('Você já tem este seguro');
  // Day 355 is close enough to the end for a renewal. The quote prepared on day 300 is 55 days old
  // by then and is refused for its age, and it is also gone from the list of started quotes.
  sandbox.bank.clock.advance(55);
  await sandbox.logIn('marina');
  await expect(buy(early)).rejects.toThrow('Esta cotação não vale mais');
  expect(await listStartedQuotes()).toEqual([]);
  expect(await buy(await prepare())).toMatchObject({ indicadorVistoria: 'N' });
  const [former, next] = cars();
  // The new policy starts exactly when the former one ends, and the former one points to it.
  expect([next.starts, former.renewedBy]).toEqual([former.ends, next]);
  // A policy that has already been renewed can't be renewed a second time.
  await expect(buy(await prepare())).rejects.toThrow('Você já tem este seguro');
});
