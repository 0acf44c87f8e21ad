/*
 * Checks how server parameters turn features on, and how an account's pilots are read. Flags
 * depend on the parameters and device identifier that `given` stores, and exceptions and pilots
 * also on the customer whom `logIn` sets. Both are reset after each test, so that no test sees the
 * flags or the customer of another.
 */
import { afterEach, describe, expect, it } from 'vitest';
import { type AccountRecord, AccountManagerPersistenceAS as accounts, type ClientRecord } from '@/core/accounts';
import { QelParametersPersistenceAS } from '@/core/storage';
import { KovUser } from '@/core/user';
import { FeatureFlag, inPilot, isMobile35Pilot, PILOT_APP_CONSTANTS, PilotUser } from '.';

/**
 * Taken out of their object, these functions have to work without `this`.
 */
const { FEATURES, isFeatureEnabled, isFeatureEnabledRuleException, getFeatureValue, checkIfDeviceIsInPercentOfRule } =
  FeatureFlag;
/**
 * Replaces the whole set of parameters, so flags from an earlier call in the same test are gone.
 */
const given = (qelParameters: Record<string, unknown>) =>
  Object.assign(QelParametersPersistenceAS, { qelParameters, deviceId: 'phone-1' });
const logIn = (pilotList: AccountRecord['pilotList']) =>
  KovUser.update({ idClient: 'c', mci: 42, accounts: [] } as ClientRecord, {
    ...{
      idAccount: 'a',
      accountPF: {},
      accountPJ: {},
      accountNC: {},
      menuItens: [],
      widgets: [],
      widgetsDefault: true,
      centrals: [],
    },
    pilotList,
  });

afterEach(() => {
  given({});
  KovUser.clear();
});

describe('FeatureFlag', () => {
  // Letter case doesn't matter, and a value may be wrapped in an object. A percentage alone
  // doesn't turn a feature on, not even 100.
  it.each([
    ['true', true],
    ['S', true],
    ['s', true],
    [1, true],
    [true, true],
    [{ value: 'TRUE' }, true],
    ['false', false],
    ['N', false],
    ['', false],
    [null, false],
    [{ percent: 100 }, false],
  ])('%j turns it on: %s', (value, on) => {
    given({ USAR_FACETEC: value });
    expect(isFeatureEnabled(FEATURES.USAR_FACETEC)).toBe(on);
  });

  it("reads values as strings, by their key or the server's name", () => {
    // `toString` exists on every plain object, but mustn't count as a parameter. `RATING` is a
    // group of names and has no value itself.
    expect([getFeatureValue('EVENT_LEVEL'), isFeatureEnabled('toString'), getFeatureValue('RATING')]).toEqual([
      undefined,
      false,
      undefined,
    ]);
    given({ EVENT_LEVEL: 3, ccarUseInvcLumeno: { value: 'S' } });
    expect(getFeatureValue(FEATURES.EVENT_LEVEL)).toBe('3');
    expect(FEATURES.USE_INVOICE_APP_LUMENO).toBe('ccarUseInvcLumeno');
    expect([isFeatureEnabled('USE_INVOICE_APP_LUMENO'), isFeatureEnabled('ccarUseInvcLumeno')]).toEqual([true, true]);
    expect([FEATURES.RATING.RTNG_PIX_PAYMENT, PILOT_APP_CONSTANTS.PIX_SAQUE]).toEqual(['RTNG_PIX_PAYMENT', 'PIX_SAQUE']);
  });

  it('can make exceptions for certain customers and phones', () => {
    // An exception may be the customer's `mci` or the device identifier. It wins over the value
    // "N", but 42 only matches once that customer has logged in.
    given({ CUSTOMER: { value: 'N', exceptions: [42] }, PHONE: { exceptions: ['phone-1'] }, OTHERS: { exceptions: ['7', ''] } });
    expect(isFeatureEnabledRuleException('CUSTOMER')).toBe(false);
    logIn([]);
    expect(['CUSTOMER', 'PHONE', 'OTHERS', 'ABSENT'].map(isFeatureEnabledRuleException)).toEqual([true, true, false, false]);
  });

  it('includes roughly the right percentage of phones, and always the same ones', () => {
    const phones = Array.from({ length: 2000 }, (_, number) => `device-${number}`);
    const within = (percent: unknown) => {
      given({ CACHE: percent });
      return phones.filter((phone) => checkIfDeviceIsInPercentOfRule(phone, 'CACHE'));
    };
    const tenth = within('10');
    // Ten percent of 2000 phones would be 200. The wide bounds leave room for an uneven spread.
    expect(tenth.length).toBeGreaterThan(100);
    expect(tenth.length).toBeLessThan(300);
    // Raising the percentage from 10 to 50 only adds phones: those already included stay.
    expect(within({ value: 'S', percent: 50 })).toEqual(expect.arrayContaining(tenth));
    expect([within(0), within('many'), within(undefined)]).toEqual([[], [], []]);
    expect(within('100')).toHaveLength(2000);
  });
});

describe('pilots', () => {
  it('depend on the current account, and are off until the accounts are loaded', async () => {
    // An account lists a pilot as a bare name or as a record. Only records can give a route, so
    // `PIX_SAQUE` is missing from the routes below.
    logIn(['PIX_SAQUE', { desc: '', nomeAplicativo: 'CARDS', textoUrlPadrao: 'Cards', textoUrlDesvio: 'restricaopiloto' }]);
    expect([inPilot('PIX_SAQUE'), isMobile35Pilot()]).toEqual([false, false]);
    await accounts.loadClients();
    expect([inPilot('PIX_SAQUE'), inPilot('OTHER')]).toEqual([true, false]);
    expect(PilotUser.pilotListWithRoutes).toEqual({ Cards: 'restricaopiloto' });
  });
});
