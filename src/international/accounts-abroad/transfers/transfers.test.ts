/*
 * Checks the rules for transfers abroad, first as plain functions and then against the sandbox
 * bank. The early tests settle which row a transfer, a bank or a saved beneficiary belongs to, and
 * the middle ones what the timeline and the templates show. The last two go through
 * `transferRecords.loadPage`, so they also cover how ids are made for the list. They log in first
 * and read the list through the same operations as the app.
 */
import { expect, test } from 'vitest';
import { DateUtil } from '@/core/date';
import { shift } from '@/core/date/shift';
import { answering, standBefore } from '@/journeys/testing';
import { startSandbox } from '@/sandbox';
import type { Conta } from '../frame/store';
import { changedBeneficiary } from './beneficiary/rules';
import { templateSections } from './beneficiary/sections';
import { ofTemplate } from './flow';
import { choosing, DOMESTIC, INTERNATIONAL, isBankOf, KINDS, kindOfTransfer } from './kinds';
import {
  cancelarTransferencia,
  getListaTransferencias,
  getReciboComprovanteTransferencia,
  type ReadyTransfer,
  type Template,
  type Transfer,
} from './operations';
import { isScheduled } from './receipt/scheduled';
import { writeReceipt } from './register/receipt';
import { isEstimate, itemOf } from './timeline/items';
import { transferRecords } from './timeline/records';

/**
 * Labels looked up by key: a transfer's `descricaoTipoTransferencia` is such a key, and the
 * section titles come from here too.
 */
const rotulos = { kovaraNoBrasil: 'Kovara in Brazil', kovaraUSA: 'Kovara USA', outrosBancosUSA: 'Other US banks' };

// Rows 0 and 3 share code 3 and the type INTERNACIONAL. Only the purpose and the preset bank tell
// them apart.
test.each([
  ['0', 3, 'INTERNACIONAL', 'Disponibilidade no Exterior', { textoIdentificadorBanco: 'QZXWBRAAXXX' }],
  ['1', 1, 'INTERNA', undefined, { textoAgenciaBeneficiario: '9001', textoIdentificadorBanco: 'MII' }],
  ['2', 2, 'DOMESTICA', undefined, {}],
  ['3', 3, 'INTERNACIONAL', undefined, {}],
])('row %s starts with a beneficiary of its kind', (id, code, type, purpose, beneficiario) => {
  const kind = KINDS.find((each) => each.id === id) as (typeof KINDS)[number];
  expect(choosing(kind)).toEqual({
    idLinhaSelecionada: id,
    codigoTipoTransferencia: code,
    tipoTransferencia: type,
    referenciaTransferenciaBrasil: purpose,
    beneficiario,
  });
});

// The fifth and sixth letters of a SWIFT code are the country: US in BYSHUS3N, GB in THMGGB2L, BR
// in QZXWBRAAXXX. The Brazilian bank is found in neither search, and the one without a code in
// both.
test('banks are searched where the money goes, and a bank without a SWIFT code may be anywhere', () => {
  const codes = ['BYSHUS3N', 'THMGGB2L', 'QZXWBRAAXXX', undefined];
  const found = (kind: typeof DOMESTIC) =>
    codes.filter((codigoSwiftBanco) =>
      isBankOf(kind, { nomeBanco: 'Bank', codigoSwiftBanco, codigoCamaraCompensacaoBanco: '1' }),
    );
  expect(found(DOMESTIC)).toEqual(['BYSHUS3N', undefined]);
  expect(found(INTERNATIONAL)).toEqual(['THMGGB2L', undefined]);
});

// The code may come as a number or as text. Code 3 alone isn't enough: a Brazilian bank leads to
// row 0, another or an unknown bank to row 3. An unknown code such as 7 has no row, even with a
// Brazilian bank.
test.each([
  [3, 'QZXWBRAAXXX', '0'],
  ['3', 'QZXWBR22', '0'],
  [3, 'BANKGB2L', '3'],
  [3, undefined, '3'],
  ['1', 'MII', '1'],
  [2, '067099001', '2'],
  [7, 'QZXWBRAAXXX', undefined],
])('a transfer with code %s to the bank %s belongs to row %s', (codigoTipoTransferencia, textoIdentificadorBanco, id) => {
  expect(kindOfTransfer({ codigoTipoTransferencia, beneficiario: { textoIdentificadorBanco } })?.id).toBe(id);
});

// Without a code, the bank's identifier alone decides the row. It may be a SWIFT code, a number
// like 067099001 or a short branch code like NYK. Row 0 is paid in BRL although the account is in
// USD.
test.each([
  ['QZXWBRAAXXX', '0', 'BRL'],
  ['NYK', '1', 'USD'],
  ['BYSHUS3N', '2', 'USD'],
  ['067099001', '2', 'USD'],
  ['CSTRPTPL', '3', 'USD'],
])('a saved beneficiary at %s without a type is paid by row %s, in %s', (textoIdentificadorBanco, row, currency) => {
  const known = ofTemplate({ beneficiario: { textoIdentificadorBanco } }, { moeda: 'USD' } as Conta);
  expect(known).toMatchObject({
    idLinhaSelecionada: row,
    moedaTransferencia: currency,
    beneficiario: { textoIdentificadorBanco },
  });
});

// The country's name depends on its code and the branch on its bank, so they go when these change.
// Typing the same bank again must keep the branch 0027.
test.each([
  ['country', { textoSiglaPais: 'FR' }, { nomePaisBeneficiario: undefined }],
  ['bank', { textoIdentificadorBanco: 'THMGGB2L' }, { textoAgenciaBeneficiario: undefined }],
  ['account', { textoContaBeneficiario: '2' }, {}],
  ['bank, which is the same,', { textoIdentificadorBanco: 'CSTRPTPL' }, {}],
])("with another %s, a transfer to a saved beneficiary isn't sent with what belonged to the former one", (_, typed, dropped) => {
  const saved = {
    textoIdentificadorBanco: 'CSTRPTPL',
    textoAgenciaBeneficiario: '0027',
    textoContaBeneficiario: '1',
    textoSiglaPais: 'PT',
    nomePaisBeneficiario: 'Portugal',
  };
  // `toEqual` treats an undefined field like an absent one, so the former value may be either
  // cleared or removed.
  expect(changedBeneficiary(saved, typed)).toEqual({ ...saved, ...typed, ...dropped });
});

test('templates are in four sections, some of which may be empty', () => {
  const template = (codigoTipoTransferencia: number | string, textoIdentificadorBanco?: string): Template => ({
    codigoTipoTransferencia,
    moedaTransferencia: 'USD',
    beneficiario: { textoIdentificadorBanco },
  });
  const abroad = template(3, 'BANKGB2L');
  const brazil = template('3', 'QZXWBRAAXXX');
  // Four templates go in and three come out: code 9 belongs to no section. The codes '3' and '1'
  // are text and count like numbers.
  const sections = templateSections([abroad, brazil, template(9), template('1')], rotulos);
  // The keys are compared letter by letter, in the order of the sections. The last section has an
  // empty title.
  expect(sections.map(({ key, title, data }) => [key, title, data.length])).toEqual([
    ['InterncionalBrasil', 'Kovara in Brazil', 1],
    ['Interna', 'Kovara USA', 1],
    ['Domestica', 'Other US banks', 0],
    ['Interncional', '', 1],
  ]);
});

// The label key is translated only if the transfer brings no description of its own, and the same
// goes for the icon, which otherwise depends on the code.
test('a transfer in the timeline shows its kind, unless it has its own description', () => {
  const transfer = { codigoTipoTransferencia: 2, descricaoTipoTransferencia: 'outrosBancosUSA' } as Transfer;
  expect(itemOf(transfer, rotulos)).toMatchObject({ icon: 'bank', descricaoTransferencia: 'Other US banks' });
  const own = { ...transfer, icon: 'star', descricaoTransferencia: 'Rent' };
  expect(itemOf(own, rotulos)).toMatchObject({ icon: 'star', descricaoTransferencia: 'Rent' });
  expect(itemOf({ ...transfer, codigoTipoTransferencia: 1 }, rotulos).icon).toBe('data-transfer');
});

// The mark can also be text, and 'false' is a truthy string, so a plain truth test would count it
// as scheduled.
test.each([
  [true, true],
  ['true', true],
  [false, false],
  ['false', false],
])('a transfer marked %j counts as scheduled: %j', (transferenciaAgendadaFutura, scheduled) => {
  expect(isScheduled({ transferenciaAgendadaFutura })).toBe(scheduled);
});

// Both conditions are needed: a later day and two different currencies.
test.each([
  ['on a later day in another currency', 3, 'BRL', true],
  ['today', 0, 'BRL', false],
  ['in the same currency', 3, 'USD', false],
])('the amounts of a transfer %s may be an estimate', (_when, days, nomeMoedaCredito, expected) => {
  // Counted from the current day, so that the cases hold whenever the test runs.
  const dataTransferencia = DateUtil.format(shift(new Date(), days, 'd'), 'YYYY-MM-DD');
  expect(isEstimate({ dataTransferencia, nomeMoedaDebito: 'USD', nomeMoedaCredito })).toBe(expected);
});

test('every future transfer can be cancelled, also the rent, which was not ordered in the app', async () => {
  const [account] = (await startSandbox().logIn('helena')).accounts;
  const conta = { siglaAgencia: 'MII', numeroConta: account.number };
  // Loads the list anew at each call, so the second call shows the effect of the cancellation.
  const planned = async () => (await transferRecords.loadPage({ ...conta, kind: 'futura' }, 0)).records;
  const [rent] = await planned();
  const { textoContrato = '' } = rent;
  // The number from the list opens the receipt here and cancels the transfer below.
  const transfer = (await getReciboComprovanteTransferencia({ textoReferencia: textoContrato })) as ReadyTransfer;
  expect(transfer).toMatchObject({ dataTransferencia: rent.dataTransferencia });
  // Without its day, the document would look like that of a payment.
  expect(writeReceipt({ transfer, account }, 'pt-BR', new Date()).title).toBe('Transferência agendada');
  await cancelarTransferencia({ textoContrato });
  // Compares days, not numbers, so no other planned transfer may fall on the day of the rent.
  expect((await planned()).map(({ dataTransferencia }) => dataTransferencia)).not.toContain(rent.dataTransferencia);
});

test('two equal transfers without a number are both in the list', async () => {
  const { bank, logIn } = startSandbox();
  await logIn('helena');
  const pending = { dataTransferencia: '2026-12-18', valorDebito: 400, beneficiario: { nomeBeneficiario: 'Helena' } };
  const objetoRetorno = { transferencias: [pending, pending, { ...pending, textoContrato: '77' }] };
  standBefore(bank).at(getListaTransferencias, answering(200, { mensagemSucesso: true, objetoRetorno }));
  const { records } = await transferRecords.loadPage({ siglaAgencia: 'MII', numeroConta: '1', kind: 'recente' }, 0);
  // The ids start with 0/ and 1/ for the two equal transfers, and the third is its number, 77.
  // Without the place in the id, only two would differ.
  expect(new Set(records.map(transferRecords.idOf)).size).toBe(3);
});
