import { expect, it } from 'vitest';
import { deliveriesOf, formatAddress, mainDelivery } from '@/journeys/address/delivery';
import { formatMaskLgpd } from '../additional/flow';
import { dueLabel } from '../centre/dueLabel';
import { deliveryNotice } from '../delivery/tracking';
import { mountSteps } from './flow';
import { annuityTextConfirm, annuityTextDetail, offeredDeliveries } from './offer';

it.each([
  [false, false, ['Fatura']],
  [false, true, ['Fatura', 'Cartão']],
  [true, true, ['Benefícios', 'Fatura', 'Cartão']],
])('has the steps that the offer permits: benefit %s, digital %s', (benefit, digital, between) => {
  const steps = mountSteps({ indicadorPermissaoOfertaBeneficio: benefit, indicadorPermissaoOfertaCartaoDigital: digital });
  expect(steps).toEqual(['Escolha do cartão', ...between, 'Confirmação dos Dados']);
});

it.each([
  [0, 'N', 'Sem anuidade', 'Sem anuidade'],
  [0, 'S', 'Sem anuidade', 'Sem anuidade'],
  [24.9, 'N', '', 'R$ 24,90 por mês'],
  [24.9, 'S', 'Grátis com R$ 1.500,00 em compras por mês', 'R$ 24,90 por mês, ou grátis com R$ 1.500,00 em compras na fatura'],
])('tells an annuity of %d with the discount "%s"', (valorParcelaTitulo, takesPart, offered, confirmed) => {
  const regraIsencao = { indicadorParticipacaoDescontoAnuidade: takesPart, valorLimiteIsencao: 1500 };
  const offer = { dadosAnuidade: { valorParcelaTitulo }, regraIsencao };
  expect([annuityTextDetail(offer), annuityTextConfirm(offer)]).toEqual([offered, confirmed]);
});

it('offers real addresses only, begins at the last main one, and never chooses the branch by itself', () => {
  const at = (codigoSequencialEndereco: number, codigoTipoEndereco: number) => ({
    codigoSequencialEndereco,
    codigoTipoEndereco,
    textoLogradouro: 'Rua A',
  });
  const deliveries = deliveriesOf([at(0, 1), at(1, 1), at(2, 1), at(3, 2)], { orBranch: true });
  expect(deliveries.map((each) => each.codigoSequencialEndereco ?? each.title)).toEqual([1, 2, 3, 'Agência de relacionamento']);
  expect(mainDelivery(deliveries)).toMatchObject({ codigoSequencialEndereco: 2, descricaoEndereco: 'Endereço principal' });
  expect(mainDelivery(deliveriesOf([at(3, 2)], { orBranch: true }))).toBeUndefined();
  expect(offeredDeliveries([{ numeroSequencialEndereco: 1, logradouro: '' }])).toEqual([]);
});

it('writes addresses and hides documents', () => {
  expect(['RUA DAS FLORES', 'SQS 116 Bloco B', undefined].map(formatAddress)).toEqual(['Rua das Flores', 'SQS 116 Bloco B', '']);
  expect(['RUA DAS FLORES', '123.456.789-01', 'A'].map(formatMaskLgpd)).toEqual(['R** *AS F***ES', '1**.*56.7**-*1', 'A']);
});

it('takes the notice of a delivery from the last month that has one', () => {
  const month = (...notices: (string | undefined)[]) => ({
    eventosMes: notices.map((textoAvisoRecebimento) => ({ dataEvento: '', textoEvento: '', textoAvisoRecebimento })),
  });
  expect(deliveryNotice({ historicoEmbossamento: [month('a'), month(undefined, 'b', 'c'), month(undefined)] })).toBe('b');
  expect(deliveryNotice(null)).toBe('');
});

it.each([
  ['2026-02-28', '28/02', false],
  ['2026-03-01', 'Vence hoje, 01/03', true],
  ['2026-03-02', 'Vence em 1 dia, 02/03', false],
  ['2026-04-01', 'Vence em 31 dias, 01/04', false],
])('on the first of March tells of an invoice that is due on %s', (due, label, isToday) => {
  expect(dueLabel(due, '2026-03-01')).toEqual({ label, isToday });
});
