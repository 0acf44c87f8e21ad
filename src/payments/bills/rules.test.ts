import { expect, test } from 'vitest';
import { Money } from '@/core/text';
import { completeBarCode, toTypedLine } from '@/core/text/bill-code';
import { bankDay } from '@/journeys/source';
import { SAMPLE_SLIP, SAMPLE_UTILITY_BILL } from '@/sandbox';
import type { CompanyAgreement } from './company/operations';
import { extraFieldsOf, titleQuery } from './company/rules';
import { draftOf, isAmountOpen, repriced } from './person/draft';
import { describeBill } from './person/facts';
import { paymentRequest, validationRequest } from './person/requests';
import { readCode, typedCode, withFullFifthField } from './shared/code';
import { typeByLabel } from './shared/extra-fields';

test('a typed line is sent in blocks, and the digits of the bar code unchanged', () => {
  const line = toTypedLine(SAMPLE_SLIP);
  expect(typedCode(line).barCodeParams).toMatchObject({ linhaDigitavel1: '99990.00004', linhaDigitavel5: '00000000048000' });
  expect(typedCode(line.slice(0, 33)).barCodeParams).not.toHaveProperty('linhaDigitavel5');
  expect(Object.keys(typedCode(toTypedLine(SAMPLE_UTILITY_BILL)).barCodeParams)).toEqual([
    'barra1',
    'barra2',
    'barra3',
    'barra4',
  ]);
  expect(typedCode(SAMPLE_SLIP)).toEqual({ paymentType: 'TITULO', barCodeParams: { barraCodificada: SAMPLE_SLIP } });
  expect(['81', '1', ''].map((text) => typedCode(text).paymentType)).toEqual(['CONVENIO', 'TITULO', undefined]);
});

test("a short fifth block is completed before it's sent, for people and companies", () => {
  const line = toTypedLine(completeBarCode(`9999${'0'.repeat(14)}${'7'.repeat(25)}`));
  const { barCodeParams } = typedCode(line.slice(0, 36));
  expect([withFullFifthField(barCodeParams).linhaDigitavel5, barCodeParams.linhaDigitavel5]).toEqual(['0'.repeat(14), '000']);
  expect(titleQuery(barCodeParams)).toEqual({ codServico: '001', codigoBarraCobranca: line });
  expect(titleQuery(readCode(SAMPLE_SLIP).barCodeParams)).toEqual({
    codServico: '001',
    codigoBarraLida: SAMPLE_SLIP,
    codigoBarraCobranca: '',
  });
});

const listOf = (record: Record<string, string>) => Object.entries(record).map(([chave, valor]) => ({ chave, valor }));

test('a validation contains no currency symbol and no field definition, but what the caller added', () => {
  const parametros = listOf({
    valor: 'R$ 10,00',
    multa: 'R$ R$ 1,00',
    campo: '{"rotulo":"Ano"}',
    torto: '{',
    indicadorConfirmacao: '1',
  });
  const draft = draftOf({ chaveComprovante: 'C7', indicadorCaptura: '' }, { servicoPagamentoConvenio: { parametros } }, true);
  const request = validationRequest(draft);
  expect(request).toMatchObject({
    valor: '10,00',
    multa: 'R$ 1,00',
    campo: null,
    torto: null,
    chaveComprovante: 'C7',
    indicadorConfirmacao: 0,
  });
  expect(request).not.toHaveProperty('indicadorCaptura');

  const validated = { valor: 'R$ 12,00', vazio: '', senhaConta: 'outra', variacaoPoupanca1: '51', indicadorConfirmacao: '0' };
  expect(paymentRequest({ ...draft, paymentConfirmParams: listOf(validated) }, '11223344')).toEqual({
    valor: '12,00',
    senhaConta: '11223344',
    dataPagamento: draft.paymentDate,
    variacaoPoupanca1: '51',
    indicadorConfirmacao: 1,
  });
});

test("a slip's payment names the chosen card and its instalments, even if the bank's validation doesn't repeat them", () => {
  const card = { nomeBandeira: 'Visa', numeroCartao: '**** 4821', limiteDisponivel: '900,00' };
  const cartoesCredito = [{ ...card, identificadorCartao: 'C4', nomeCartao: 'Ouro' }];
  const parcelamento = { cartao: 'S' };
  const parametros = listOf({ valor: '90,00' });
  const draft = draftOf({}, { servicoPagamentoTitulo: { parametros, cartoesCredito, parcelamento } }, false);
  const [byCard] = draft.options.filter(({ inInstalments }) => inInstalments);
  const [each, total] = [Money.cents('30,00'), Money.cents('90,00')];
  const chosen = { paymentOptionSelected: byCard, parcelInfo: { count: 3, each, total, fee: 0 as const } };
  expect(paymentRequest({ ...draft, ...chosen, paymentConfirmParams: parametros }, '11223344')).toMatchObject({
    formaPagamento: 'cartaoCredito',
    identificadorCartao: 'C4',
    numeroParcelas: 3,
    valor: '90,00',
  });
});

test('an amount and a date that the issuer leaves to the customer are entered in the usual fields', () => {
  const field = (rotulo: string, mascaraCampoConvenio: string) => JSON.stringify({ rotulo, mascaraCampoConvenio });
  const parametros = listOf({
    valor: field('Valor da guia', 'VALOR'),
    dataPagamento: field('Data', 'DATA'),
    ano: field('Ano', ''),
  });
  const draft = draftOf({}, { servicoPagamentoConvenio: { parametros } }, true);
  expect(draft).toMatchObject({ amount: 0, paymentDate: bankDay(), extraFields: [{ chave: 'ano' }] });
  expect(isAmountOpen(draft)).toBe(true);
  const filled = { ...draft, amount: Money.cents('75,00') };
  expect(validationRequest(filled)).toMatchObject({ valor: '75,00', dataPagamento: bankDay(), ano: null });
});

test.each(['vrDescontoAbatimento', 'valorDescontoAbatimento'])(
  'a slip that comes without its total costs the printed amount with %s, interest and fine, and the customer reads why',
  (discount) => {
    const parametros = listOf({ valorDocumento: 'R$ 100,00', [discount]: '5,00' });
    const draft = draftOf({}, { servicoPagamentoTitulo: { parametros } }, false);
    expect([draft.amount, isAmountOpen(draft)]).toEqual([9_500, false]);
    const others = { valorOutrosAcrescimos: '0,70', valorOutrosDescontos: '0,20' };
    const later = repriced(draft, { parametros: listOf({ [discount]: '0,00', valorJurosMulta: '1,50', ...others }) });
    expect(later).toMatchObject({ amount: 10_200 });
    expect(describeBill(later.paymentParams ?? []).price.map(({ label, value }) => `${label} ${value}`)).toEqual([
      'Valor do documento R$ 100,00',
      'Outros descontos R$ 0,20',
      'Juros e multa R$ 1,50',
      'Outros acréscimos R$ 0,70',
    ]);
  },
);

test('an open amount follows the price of the chosen day, until the customer types another one', () => {
  const parametros = listOf({ valor: '100,00', indicadorValorAlteravel: 'S' });
  const draft = draftOf({}, { servicoPagamentoTitulo: { parametros } }, false);
  const later = { parametros: listOf({ valor: '102,00' }) };
  expect(repriced(draft, later)).toMatchObject({ amount: 10_200 });
  expect(repriced({ ...draft, amount: Money.cents('50,00') }, later)).not.toHaveProperty('amount');
});

test("a company's additional fields are identified by their keys, and their type by their labels", () => {
  const field = (rotulo: string) => JSON.stringify({ rotulo });
  const bill = {
    campoExtra1: field('Data do Valor'),
    campoExtra2: '',
    campoExtra3: field('Valor'),
    campoExtra4: field('valor e data'),
    outroscampoExtra: field('Data'),
  };
  expect(extraFieldsOf(bill as unknown as CompanyAgreement).map(typeByLabel)).toEqual(['date', 'money', 'text']);
});
