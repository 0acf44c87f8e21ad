/*
 * Exercises the business insurance from the quote to the paid policy, against the sandbox's bank
 * and insurer. One table test checks findObstacle by itself, and another calls the operations
 * directly. The remaining two walk through the screens by their visible texts. They replace single
 * answers through the gateway to provoke failures, and then read the sandbox's records to see what
 * the insurer has stored.
 */
import { screen, waitFor } from '@testing-library/react';
import { expect, test } from 'vitest';
import { KovClipboard } from '@/core/files';
import { KovNavigation } from '@/core/navigation';
import { formatTypedLine } from '@/core/text/bill-code';
import { press, see, type } from '@/journeys/flow/testing';
import { answering, gateway, sandbox, without } from '@/journeys/testing';
import { getPolicyCard } from '../policies/operations';
import { policiesOf } from '../policies/sandbox';
import { quotationsOf } from '../property/register/sandbox';
import { enterInsurance, goOnTo, prepareInsurance, signInsurance } from '../testing';
import { findObstacle } from './contacts';
import { businessOperations, buyInsuranceBoleto, getAlertInspection, getPlans, handleAddPhone } from './operations';

prepareInsurance();

// The last two rows matter most. An impediment hides the need for an inspection, even when it
// comes later in the list, and its number may be a string: '1' counts like 1, while 0 doesn't stop
// anything.
test.each([
  [[], undefined],
  [[{ codigoRegra: 'R0001', numeroIdentificadorImpedimento: 0 }], undefined],
  [[{ codigoRegra: 'R0033' }], 'O imóvel precisa de uma vistoria'],
  [[{ codigoRegra: 'R0033' }, { numeroIdentificadorImpedimento: '1' }], 'Não é possível contratar este seguro'],
])('the alerts %j stop a proposal with: %s', (alerts, title) => expect(findObstacle(alerts)?.title).toBe(title));

test('a refusal inside a successful answer is neither a plan, nor a passed inspection, nor an order with an unknown result', async () => {
  await sandbox.logIn('aurora');
  const refusal = { quantidadeErro: 1, listaErro: [{ textoMensagemErro: 'Cotação vencida' }] };
  // The status is 200, so the refusal can be recognized by nothing but the error list in the body.
  for (const operation of [getPlans, getAlertInspection, buyInsuranceBoleto]) gateway.at(operation, answering(200, refusal));
  const order = { numeroCotacaoParceiro: 'L', sequencialEnderecoCliente: 1, codigoTipoReversao: 12 };
  const asked = [
    getPlans({ localizadorDaCotacao: 'L' }),
    getAlertInspection({ locator: 'L' }),
    buyInsuranceBoleto(order, '112233'),
  ];
  // With allSettled, each of the three results is checked. A call that succeeded would have no
  // reason, and so wouldn't match.
  for (const each of await Promise.allSettled(asked))
    expect(each).toMatchObject({ reason: { bankText: 'Cotação vencida', nothingDone: true } });
});

test('a company insures its shop, corrects its contacts before signing, and is insured after paying the slip', async () => {
  const aurora = await enterInsurance('aurora', 'BusinessInsuranceQuote');
  // Not where the company gets its letters.
  await press('Outro endereço');
  // A typed address has no number at the insurer yet. This makes the walk pass through
  // withNumberedPlace before the order can name the insured property.
  await type('CEP', '01310-100');
  await type('Número', '1000');
  await goOnTo('O que você quer segurar?');
  await press('Só o que há nele');
  await press('Comércio');
  await goOnTo(/^Negócio/);

  // Saving the covers fails first, so that confirming leads to the error screen. Its button must
  // return to the same covers, where a second attempt works once the failure is lifted.
  gateway.at(businessOperations.setCustomizeCovers, answering(500));
  await press('Ver e ajustar coberturas');
  await see('Indisponível');
  await press('Confirmar coberturas');
  await press('Voltar e tentar de novo');
  gateway.at(businessOperations.setCustomizeCovers);
  await press('Confirmar coberturas');
  await press('2 anos');
  // The screen saves the chosen term asynchronously, so the insurer's record has to be awaited.
  await waitFor(() => expect(quotationsOf(aurora)[0].years).toBe(2));
  await see(/^Por 2 anos/);

  await goOnTo('Os móveis e objetos são da empresa?');
  await goOnTo('Boleto');
  await press('Boleto');
  await see('Parcelamento');
  await goOnTo('Telefone celular');
  await press('E-mail');
  await press('Adicionar e-mail');
  await type('E-mail', 'loja@aurora.com.br');
  await press('Salvar');
  await see('loja@aurora.com.br');
  await goOnTo('Confira antes de contratar');
  await see('Endereço segurado');
  // The address added during the contacts step must have reached the insurer by the time the
  // summary appears.
  expect(quotationsOf(aurora)[0].email).toBe('loja@aurora.com.br');

  // The contacts are on record by now, so a new phone number is sent at once. The answer comes
  // without the insurer's id for it, which registerPhone must survive.
  gateway.at(handleAddPhone, without('dados'));
  await press('(61) 99112-2233');
  await press('Adicionar telefone');
  await type('Celular com DDD', '61988887777');
  await press('Salvar');
  await see('(61) 98888-7777');
  // Two requests are expected: one when the contacts step was saved, and one for this correction.
  // The landline wasn't chosen, so it sends nothing.
  expect([gateway.sent(handleAddPhone), quotationsOf(aurora)[0].phone]).toEqual([2, '61988887777']);
  // Without the slip in the answer, buy returns an empty document. The final screen must still ask
  // for payment instead of announcing that the insurance is hired.
  gateway.at(buyInsuranceBoleto, without('bloqueto'));
  await press(/^Contratar por/);
  await signInsurance('112233');
  await see('Para concluir a contratação, pague o boleto.');

  const business = () => policiesOf(sandbox.bank, aurora).filter(({ plan }) => plan === 'Negócio');
  expect(business()).toMatchObject([{ awaits: 'pagamento' }]);
  // The policy's card, the clipboard and the insurer's record must agree on this one formatted
  // line.
  const line = formatTypedLine(business()[0].slip?.typedLine ?? '');
  expect((await getPolicyCard({ id: business()[0].id })).infos).toContainEqual({ title: 'Boleto', description: line });
  await enterInsurance('aurora', 'InsurancePolicyScreen', { proposalId: business()[0].id, product: 'empresarial' });
  await press('Copiar código do boleto');
  expect(await KovClipboard.getString()).toBe(line);
  // Pays the slip directly at the bank. If none were found, the policy would go on awaiting
  // payment and the expectation below would fail.
  const slip = sandbox.bank.slips.all.find(({ issuer }) => issuer.name === 'Tervida');
  if (slip) sandbox.bank.slips.pay({ slip, from: { account: aurora.accounts[0] } });
  const [policy] = business();
  // The 2 years chosen in the plans step have become 24 months, and nothing is awaited any longer.
  expect(policy).toMatchObject({ months: 24, awaits: undefined, payments: { payer: { elsewhere: 'Boleto' } } });
  await enterInsurance('aurora', 'PolicyDataScreen', { proposalId: policy.id, product: 'empresarial' });
  await see('Pagamento');
  await see('Boleto');
});

test('whoever goes back and immediately insures less reads the new prices', async () => {
  await enterInsurance('aurora', 'BusinessInsuranceQuote');
  await goOnTo('O que você quer segurar?');
  await press('O imóvel e o que há nele');
  await press('Comércio');
  await goOnTo(/^Negócio/);
  // Reads the price from the accessible label of the plan's radio button, anew at each call,
  // because the element may be replaced between the two visits.
  const price = () => screen.getByRole('radio', { name: /^Negócio/ }).getAttribute('aria-label');
  const former = price();
  expect(former).toMatch('R$');
  KovNavigation.navigation?.goBack();
  // Changes the answer from property with contents to property alone, which lowers the catalogue's
  // factor from 1 to 0.7.
  await press('Só o imóvel');
  await goOnTo(/^Negócio/);
  // The former price may still be on screen for a moment, so the change is awaited.
  await waitFor(() => expect(price()).not.toBe(former));
});
