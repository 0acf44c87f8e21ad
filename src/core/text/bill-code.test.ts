/*
 * Checks that typed lines and bar codes convert into each other without loss, and that damaged or
 * incomplete input gives undefined instead of another bill. The samples cover a slip and both
 * check digit algorithms of a CONVENIO. Other codes are built with `completeBarCode`, so that
 * their check digits are right and only the defect under test can cause a refusal.
 */
import { expect, it } from 'vitest';
import {
  completeBarCode,
  findBarCodeType,
  findTypedLine,
  formatTypedLine,
  isBillCode,
  mistypedBlock,
  toBarCode,
  toTypedLine,
} from './bill-code';

// The check digits in these samples were calculated independently of this code.
const SLIP = '99990.00004 02718.281823 84590.452177 8 13130000123456';
const MODULO_10 = '83620000001-3 87900042026-2 12103141592-4 65358979323-7';
const MODULO_11 = '85800000004-6 12050007202-8 61210161803-6 39887498948-5';

it.each([
  [SLIP, '99998131300001234560000002718281828459045217', 'TITULO'],
  [MODULO_10, '83620000001879000420261210314159265358979323', 'CONVENIO'],
  [MODULO_11, '85800000004120500072026121016180339887498948', 'CONVENIO'],
])('%s is the typed line of %s', (line, bars, kind) => {
  expect(toBarCode(line)).toBe(bars);
  expect(toBarCode(bars)).toBe(bars);
  expect(formatTypedLine(toTypedLine(bars))).toBe(line);
  expect([findBarCodeType(bars), isBillCode(line), isBillCode(bars)]).toEqual([kind, true, false]);
  // The date and "341-7" run into the line without a letter between them, so the search has to try
  // each group of digits as a start.
  expect(findTypedLine(`Vence em 10.10.2026 341-7 ${line}\n25 de março`)).toBe(line.replace(/\D/g, ''));
});

it('refuses a line with a wrong, missing or extra digit, and says which part is wrong', () => {
  for (const line of [SLIP, MODULO_10, MODULO_11]) {
    // Position 16 lies in the second block of all three samples.
    const mistyped = line.slice(0, 16) + ((Number(line[16]) + 1) % 10) + line.slice(17);
    expect([mistypedBlock(line), mistypedBlock(line.slice(0, 20)), mistypedBlock(mistyped)]).toEqual([undefined, undefined, 2]);
    for (const text of [mistyped, line.slice(0, -1), `${line}0`, '']) expect(toBarCode(text)).toBeUndefined();
  }
  // In a slip, the amount is only protected by the check digit of the whole code.
  expect(toBarCode(`${SLIP.slice(0, -1)}7`)).toBeUndefined();
});

it("doesn't accept an incomplete line as a different kind of bill", () => {
  for (const start of ['99991313', '836']) {
    // Cut after 44 digits, a line is as long as a bar code and may match its check digit by
    // chance. Many amounts are tried to meet such cases.
    for (let amount = 0; amount < 60; amount += 1) {
      const line = toTypedLine(completeBarCode((start + String(amount).padStart(10, '0')).padEnd(43, '2718')));
      for (const typed of [33, 44]) expect(toBarCode(formatTypedLine(line.slice(0, typed)))).toBeUndefined();
    }
  }
});

it('completes the short last field of a slip for any amount', () => {
  const bars = completeBarCode(`9999${'0'.repeat(14)}${'1234567890'.repeat(2)}12345`);
  // 36 of 47 digits leave "000" of the last field, which is padded back to 14 zeros.
  expect(toBarCode(toTypedLine(bars).slice(0, 36))).toBe(bars);
});
