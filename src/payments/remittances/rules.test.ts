/*
 * Pins down the rules that decide which payments and batches are listed, how totals are added and
 * which words explain an error. The filter cases share one table of payments, while the other
 * tests build their own small records. No screen or server takes part.
 */
import { expect, test } from 'vitest';
import { batchFilters, type FilterState } from './batch/filters';
import { TABS } from './list/tabs';
import { ERROR_NO_MESSAGE_TITLE, getCustomBottomSheetName, getCustomErrorData, getCustomErrorMessage } from './record/errors';
import { MODALITY, PGT_PRODUCTS, sumValueFromObjectsArray } from './record/rules';
import type { Batch, BatchPayment } from './record/types';

const { SALARY, SUPPLIERS } = PGT_PRODUCTS;

/**
 * The expected lists below name payments by `numeroLancamento`, which is the position in this
 * table plus one, so a new row belongs at the end. Rows 5 and 6 differ only in their product, and
 * their modality 987 stands for one the app doesn't know.
 */
const payments = (
  [
    ['FARINHA', 'JOSÉ', 1000, MODALITY.PIX_KEY, SUPPLIERS],
    ['Salário', 'Joana', 999.99, MODALITY.PIX_KEY, SALARY],
    ['Sacos', 'Cerrado', 20, MODALITY.SLIP, SUPPLIERS],
    [undefined, undefined, 1234.56, MODALITY.TAX, SUPPLIERS],
    ['Novo', 'Ana', 26, 987, SUPPLIERS],
    ['Novo', 'Ana', 26, 987, SALARY],
  ] as const
).map(
  ([text, name, value, modality, product], place): BatchPayment => ({
    numeroLancamento: place + 1,
    textoDescricaoLancamento: text,
    nomeBeneficiario: name,
    valorLancamento: value,
    codigoModalidadeMovimento: modality,
    codigoProdutoMovimento: product,
    situacao: 'Pendente',
  }),
);

// A salary counts as a salary however it is paid: payment 2 goes by Pix but is missing under
// `checkedPix`. Taxes and unknown modalities fall under `checkedOutros`. Both limits are
// inclusive, so the payment of exactly 1000 passes as minimum and as maximum. A limit that can't
// be read as an amount keeps nothing. The search ignores case but not accents.
test.each<[FilterState, number[]]>([
  [{}, [1, 2, 3, 4, 5, 6]],
  [{ checkedPix: true }, [1]],
  [{ checkedSalario: true }, [2, 6]],
  [{ checkedOutros: true }, [4, 5]],
  [{ checkedTitulo: true, checkedTransferencia: true }, [3]],
  [{ minimo: '0,00', maximo: '' }, [1, 2, 3, 4, 5, 6]],
  [{ minimo: '1.000,00' }, [1, 4]],
  [{ maximo: '1.000,00' }, [1, 2, 3, 5, 6]],
  [{ minimo: '30,00', maximo: '25,00' }, []],
  [{ minimo: 'abc' }, []],
  [{ searchText: 'farinha' }, [1]],
  [{ nome: 'josé' }, [1]],
  [{ nome: 'jose' }, []],
])('the filter %j shows the payments %j', (state, kept) => {
  expect(payments.filter(batchFilters(state).keeps).map(({ numeroLancamento }) => numeroLancamento)).toEqual(kept);
});

// Batch 4 is a salary by TED just like batch 2, but its transaction id puts it into the third tab,
// so the id takes precedence over the product.
test('salaries are listed separately unless they go to accounts, and so are released payments', () => {
  const batches = [
    { numeroLote: 1, codigoProduto: SALARY, codigoModalidade: MODALITY.ACCOUNT_CREDIT },
    { numeroLote: 2, codigoProduto: SALARY, codigoModalidade: MODALITY.TED },
    { numeroLote: 3, codigoProduto: SUPPLIERS, codigoModalidade: MODALITY.TED, identificacaoTransacao: '' },
    { numeroLote: 4, codigoProduto: SALARY, codigoModalidade: MODALITY.TED, identificacaoTransacao: 'A1' },
  ] as Batch[];
  expect(TABS.map(({ pick }) => pick(batches).map(({ numeroLote }) => numeroLote))).toEqual([[1, 3], [2], [4]]);
});

// Plain addition would give 0.30000000000000004 for 0.1 + 0.2. A missing field and a value of the
// wrong type fail with different messages.
test("a total is exact to the cent, and throws if a value isn't a number", () => {
  const sum = (records: { value?: unknown }[]) => sumValueFromObjectsArray(records, 'value');
  expect([sum([]), sum([{ value: 0.1 }, { value: 0.2 }])]).toEqual([0, 0.3]);
  expect(() => sum([{}])).toThrow('value field was not founded inside the first index of array');
  expect(() => sum([{ value: '1' }])).toThrow('Value of fieldname must be a number');
});

// The message names the released batch first and the balance second, yet the balance is explained.
// The order of the table decides, not the order of the words in the message.
test('of two known reasons the first in the table is shown, and an unknown one unchanged', () => {
  const told = (message?: string) =>
    [getCustomErrorMessage, getCustomErrorData, getCustomBottomSheetName].map((tell) => tell({ message }));
  expect(getCustomErrorMessage({ message: 'LOTE JA LIBERADO: Saldo insuficiente' })).toMatch(/não tem saldo/);
  expect(told('Fora do ar')).toEqual(['Fora do ar', { title: 'Fora do ar' }, '']);
  expect(told()).toEqual([ERROR_NO_MESSAGE_TITLE, { title: ERROR_NO_MESSAGE_TITLE }, '']);
});
