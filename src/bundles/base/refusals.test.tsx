/*
 * Checks that a screen tells the customer when the bank refuses a question, instead of looking as
 * if there were nothing to show. For each customer and screen, it first records the usual text and
 * the requests behind it. It then refuses those requests one at a time, opens the screen again
 * after each refusal and compares the new text with the usual one.
 */
import { expect, test, vi } from 'vitest';
import { enterScreen, prepareHome } from '@/journeys/flow/testing-bundles';
import { answering, gateway, sandbox } from '@/journeys/testing';
import { everyScreen, readScreen, untilDrawn } from './testing';

/** Screens that ask the bank for something, and a customer who has it. */
const cases: [who: 'marina' | 'lia' | 'aurora' | 'sebastiao', screen: string, params?: object][] = [
  ['marina', 'AccountStatementEntry'],
  ['marina', 'BalancesCentral'],
  ['marina', 'CapTitlesScreen'],
  ['marina', 'CustomLimitScreen'],
  ['marina', 'DictKeyManagement'],
  ['marina', 'ICVMDetail'],
  ['marina', 'IRFRefundSchedule'],
  ['marina', 'KovInvestorProfileV2'],
  ['marina', 'MyRegister'],
  ['marina', 'NotificationPlans'],
  ['marina', 'PixPaymentCentral'],
  ['marina', 'PixQRCodeGenerate'],
  ['marina', 'PixStatement', { firstDateToSearch: '2026-05-15' }],
  ['marina', 'SuggestionHistoryScreen'],
  ['lia', 'PixRequestMoney'],
  ['aurora', 'CheckoutHome'],
  ['aurora', 'CovenantPixKeySelection'],
  ['aurora', 'CovenantSummary'],
  ['aurora', 'IncomeUpdateScreen'],
  ['aurora', 'MyReceiveHome'],
  ['aurora', 'PendingSignatures'],
  ['aurora', 'ReceivedPayments'],
  ['sebastiao', 'ReleasableOperationsScreen'],
  ['sebastiao', 'RuralProductNotes'],
];

prepareHome(undefined, everyScreen);

/**
 * The message is also the first alternative of TELLS_WHY, so a screen that passes on the bank's
 * own words counts as explaining itself. Change both together.
 */
const refusal = answering(422, { error: 'Consulta suspensa pelo banco' });
/** Two hyphens stand for a balance that nobody knows. */
const TELLS_WHY = /Consulta suspensa pelo banco|não foi possível|não abriu|--/i;

test.each(cases)('for %s, %s never says that there is none if the bank refuses to tell', async (who, screen, params) => {
  // This is the mock's own growing list, not a copy, so its length can mark a point in time.
  const letters = vi.mocked(sandbox.bank.handle).mock.calls;
  async function open() {
    await enterScreen(() => sandbox.logIn(who), screen, params);
    // What was sent up to here, such as requests of the login, is left out. With 12 calls before
    // and 15 after drawing, only the last three count as questions of the screen.
    const before = letters.length;
    await untilDrawn();
    return {
      text: readScreen(),
      asked: letters.slice(before).map(([{ method, url }]) => ({ method, path: new URL(url).pathname })),
    };
  }
  // Some screens explain themselves on the first visit.
  await open();
  const usual = await open();
  // If the usual text already matched, say because of a "--", every refusal below would pass
  // unnoticed.
  expect(usual.text).not.toMatch(TELLS_WHY);
  // Without a question the loop wouldn't run, and the case would pass without testing anything.
  expect(usual.asked).not.toEqual([]);

  // Failures are collected, so that one run names every path that leaves the screen silent.
  const silent: string[] = [];
  for (const question of usual.asked) {
    gateway.at(question, refusal);
    const { text } = await open();
    // An unchanged text is accepted, because then the refusal took nothing from the customer's
    // view. Only a text that differs and gives no reason counts as silent.
    if (text !== usual.text && !TELLS_WHY.test(text)) silent.push(`${question.path}: ${text}`);
    // Without an answer, this lifts the refusal, so that the next round refuses only its own
    // question.
    gateway.at(question);
  }
  expect(silent).toEqual([]);
});
