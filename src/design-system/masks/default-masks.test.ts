/*
 * Runs the named masks through the methods that a field calls: format what was typed, then ask for
 * the error of what is shown. Further cases cover the limits of numbers, a subclass of the date
 * mask with its own pattern, and patterns set on an existing mask.
 */
import { describe, expect, it } from 'vitest';
import { DateClass, DefaultMasks, isVizMask, PRE_DEFINED_PATTERNS } from '.';

describe('DefaultMasks', () => {
  // The columns are mask, typed text, shown text and error. Several rows sit at a boundary:
  // thirteen card digits are one too few, and 48 eights need a different bar code layout than 47
  // ones.
  it.each([
    ['cpf', '52998224725', '529.982.247-25', ''],
    ['cnpj', '11222333000181', '11.222.333 / 0001-81', ''],
    ['phone', '61999998888', '(61) 99999-8888', ''],
    ['mobile', '61999998888', '(61) 99999-8888', ''],
    ['mobile', '6133334444', '(61) 33334-444', 'Informe o DDD e os 9 dígitos do celular'],
    ['account', '581209', '58120-9', ''],
    ['agency', '34762', '3476-2', ''],
    ['branch', '0318', '0318', ''],
    ['branch', 'Ag. 3476-2', '3476', ''],
    ['cep', '70040', '70040', 'CEP inválido'],
    ['monthYearShort', '1327', '13/27', 'Data inválida'],
    ['monthYearShort', '1227', '12/27', ''],
    ['monthYear', '022024', '02/2024', ''],
    ['date', '29022024', '29/02/2024', ''],
    ['date', '29022023', '29/02/2023', 'Data inválida'],
    ['date', '2902', '29/02', 'Data inválida'],
    ['creditCard', '4111111111111111', '4111 1111 1111 1111', ''],
    ['creditCard', '378282246310005', '3782 822463 10005', ''],
    ['creditCard', '4000000000002', '4000 0000 0000 2', 'Verifique o número do cartão. Mín. 14 dígitos'],
    ['barCode', '8'.repeat(48), '88888888888-8 88888888888-8 88888888888-8 88888888888-8', ''],
    ['barCode', '1'.repeat(47), '11111.11111 11111.111111 11111.111111 1 11111111111111', ''],
    ['decimal', '123456', '1.234,56', ''],
    ['numeric', '1234', '1.234', ''],
  ] as const)('%s formats "%s" as "%s" and says "%s"', (name, typed, shown, message) => {
    const mask = new DefaultMasks[name]();
    expect(mask.getValue(typed)).toBe(shown);
    // The error is asked for the shown text, so a mask must be able to read back its own
    // separators.
    expect(mask.getErrorMessage(shown)).toBe(message);
    expect(isVizMask(mask)).toBe(true);
  });

  it('says which limit a number exceeds', () => {
    const mask = new DefaultMasks.decimal();
    mask.setSettings?.({ minValue: 10, maxValue: 0 + 20 });
    // Both limits belong to the range: 9,99 and 20,01 fail by one cent, and 20,00 passes.
    expect(mask.getErrorMessage('9,99')).toBe('O valor mínimo deve ser 10,00');
    expect(mask.getErrorMessage('20,01')).toBe('O valor máximo deve ser 20,00');
    expect(mask.getErrorMessage('20,00')).toBe('');
  });

  it('can be extended by code outside the kit', () => {
    class CardExpiry extends DateClass {
      constructor() {
        super({ placeholder: 'MM/AA', maxLenght: 4, monthLength: 2, yearRange: { initial: '01', final: '99' } });
        this.setMaskPattern(this.ValidPatters.monthYearShort);
      }
    }
    // The fifth digit of "12279" has no place in the pattern and is dropped. "13/27" fits the
    // pattern, but has no valid month.
    const mask = new CardExpiry();
    expect([mask.getPlaceholder(), mask.getValue('12279'), mask.getErrorMessage('13/27')]).toEqual([
      'MM/AA',
      '12/27',
      'Data inválida',
    ]);
  });

  const { account, agency, email, cep } = PRE_DEFINED_PATTERNS;
  // Not all of these are strings of nines: account and agency are regular expressions, and email
  // is a sample address. setMaskPattern has to cope with each kind.
  it.each([
    [account, '58120x', '58120-X'],
    [agency, '34762', '3476-2'],
    [email, 'ana@kov.com.br', 'ana@kov.com.br'],
    [cep, '70040010', '70040-010'],
  ])('can get the pattern %s', (pattern, typed, shown) => {
    // Starts from a mask without separators, so any that appear come from the new pattern.
    const mask = new DefaultMasks.digits();
    mask.setMaskPattern(pattern);
    expect(mask.getValue(typed)).toBe(shown);
  });
});
