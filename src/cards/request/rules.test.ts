/*
 * Checks the rules of the request that need neither screens nor a bank: which steps an offer leads
 * to, how its annuity is worded and which addresses can receive a card.
 */
import { expect, it } from 'vitest';
import { mountSteps } from './flow';
import { annuityTextConfirm, annuityTextDetail, offeredDeliveries } from './offer';

// The first and last steps and the invoice are there in every case. Benefits come before the
// invoice and the choice of form after it.
it.each([
  [false, false, ['Fatura']],
  [false, true, ['Fatura', 'Cartão']],
  [true, true, ['Benefícios', 'Fatura', 'Cartão']],
])('has the steps that the offer allows: benefit %s, digital %s', (benefit, digital, between) => {
  const steps = mountSteps({ indicadorPermissaoOfertaBeneficio: benefit, indicadorPermissaoOfertaCartaoDigital: digital });
  expect(steps).toEqual(['Escolha do cartão', ...between, 'Confirmação dos Dados']);
});

it.each([
  [undefined, 'N', '', 'O banco não informou o preço'],
  [0, 'N', 'Sem anuidade', 'Sem anuidade'],
  [0, 'S', 'Sem anuidade', 'Sem anuidade'],
  [24.9, 'N', '', 'R$ 24,90 por mês'],
  [24.9, 'S', 'Grátis com R$ 1.500,00 em compras por mês', 'R$ 24,90 por mês, ou grátis com R$ 1.500,00 em compras na fatura'],
])('describes an annual fee of %d with the discount "%s"', (valorParcelaTitulo, takesPart, offered, confirmed) => {
  // The limit is there in every row, so only "S" or "N" decides whether the discount is mentioned.
  const regraIsencao = { indicadorParticipacaoDescontoAnuidade: takesPart, valorLimiteIsencao: 1500 };
  const offer = { dadosAnuidade: { valorParcelaTitulo }, regraIsencao };
  expect([annuityTextDetail(offer), annuityTextConfirm(offer)]).toEqual([offered, confirmed]);
});

it("doesn't offer an address without a street", () => {
  expect(offeredDeliveries([{ numeroSequencialEndereco: 1, logradouro: '' }])).toEqual([]);
});
