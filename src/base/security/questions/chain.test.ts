/*
 * Runs nextStep on a minimal chain, from an empty question to the final answer. Each case starts
 * with the previous answer '1', so the expected lists also show that new answers are appended.
 */
import { expect, test } from 'vitest';
import { nextStep, type QuestionChain } from './chain';

const chain: QuestionChain<{ next: number; typed?: boolean }, string> = {
  // Joins number and text: option 9 with 'x' gives '9x', which shows that the text arrived.
  answer: ({ next }, typed) => `${next}${typed}`,
  needsText: ({ typed }) => Boolean(typed),
  isLast: ({ next }) => next === 9,
};
const [more, last, told] = [{ next: 2 }, { next: 9 }, { next: 9, typed: true }];

test.each([
  ['no options', [], undefined, '', { kind: 'leave', answers: ['1'] }],
  ['no choice', [more], undefined, '', { kind: 'choose' }],
  ['a choice', [more, last], more, '', { kind: 'ask', answers: ['1', '2'] }],
  ['the last choice', [more, last], last, '', { kind: 'end', answers: ['1', '9'] }],
  ['a text that is missing', [told], told, '', { kind: 'type' }],
  ['a text', [told], told, 'x', { kind: 'end', answers: ['1', '9x'] }],
])('after %s', (_, options, chosen, typed, expected) => {
  expect(nextStep(chain, { options, chosen, typed, answers: ['1'] })).toEqual(expected);
});
