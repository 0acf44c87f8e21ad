/*
 * Replays lists of changes through `withChoices` and compares the draft that is left at the end.
 * The steps build on each other: the amount decides whether a guarantor is needed, the guarantor
 * whether a declaration is, and the instalments depend on the line.
 */
import { expect, it } from 'vitest';
import { withChoices } from './choices';
import type { Step } from './steps';

interface Loan {
  amount?: number;
  /**
   * The step `line` stops applying once this is set, yet its value stays, because a step's
   * situation is judged without its own values.
   */
  line?: string;
  instalments?: number;
  guarantor?: string;
  declaration?: string;
  /**
   * Passed as `shared`, so each member belongs to the step that wrote it: a new line removes
   * `day`, but not `why`.
   */
  answers?: Record<string, string>;
}
// These screens only exist here.
const steps = [
  { name: 'amount' },
  { name: 'line', applies: ({ line }) => !line },
  { name: 'instalments', dependsOn: ({ line }) => line },
  { name: 'guarantor', applies: ({ amount = 0 }) => amount > 50 },
  { name: 'declaration', applies: ({ guarantor }) => guarantor !== undefined },
] satisfies (Omit<Step<Loan>, 'name'> & { name: string })[] as Step<Loan>[];
type Change = [step: string, changes: Partial<Loan>];

// In the third row, 12 instalments are recorded for "car" and 6 for "home". Both stay in the
// history, so returning to "car" makes 12 count again. The amount of 70 is above 50, which also
// brings the guarantor back.
it.each<[string, Change[], Loan]>([
  [
    'removes the values of a step that no longer applies, and then those that depended on them',
    [
      ['amount', { amount: 90 }],
      ['guarantor', { guarantor: 'Rui' }],
      ['declaration', { declaration: 'married' }],
      ['amount', { amount: 20 }],
    ],
    { amount: 20 },
  ],
  [
    'removes them when what the step depends on has changed, and restores the earlier values',
    [
      ['amount', { amount: 90 }],
      ['line', { line: 'car' }],
      ['instalments', { instalments: 12, amount: 88 }],
      ['line', { line: 'home' }],
    ],
    { amount: 90, line: 'home' },
  ],
  [
    'brings them back when the customer returns to the former choice',
    [
      ['amount', { amount: 90 }],
      ['guarantor', { guarantor: 'Rui' }],
      ['line', { line: 'car' }],
      ['instalments', { instalments: 12 }],
      ['amount', { amount: 20 }],
      ['line', { line: 'home' }],
      ['instalments', { instalments: 6 }],
      ['line', { line: 'car' }],
      ['amount', { amount: 70 }],
    ],
    { amount: 70, guarantor: 'Rui', line: 'car', instalments: 12 },
  ],
  [
    'keeps a value that another step has confirmed since',
    [
      ['amount', { amount: 90 }],
      ['line', { line: 'car', instalments: 6 }],
      ['instalments', { instalments: 12 }],
      ['line', { line: 'home', instalments: 12 }],
    ],
    { amount: 90, line: 'home', instalments: 12 },
  ],
  [
    'keeps them after any other change, and if a step is only skipped because it has its answer',
    [
      ['line', { line: 'car' }],
      ['instalments', { instalments: 12 }],
      ['amount', { amount: 20 }],
      ['amount', { amount: 30, line: 'car' }],
    ],
    { amount: 30, line: 'car', instalments: 12 },
  ],
  [
    'counts only the new values as those of a step that passes the whole draft',
    [
      ['amount', { amount: 90 }],
      ['guarantor', { guarantor: 'Rui' }],
      ['instalments', { amount: 90, guarantor: 'Rui', instalments: 3 }],
      ['amount', { amount: 20 }],
    ],
    { amount: 20, instalments: 3 },
  ],
  [
    'removes only the own members from a shared record',
    [
      ['line', { line: 'car' }],
      ['instalments', { answers: { day: '5' } }],
      ['amount', { answers: { day: '5', why: 'trip' } }],
      ['line', { line: 'home' }],
    ],
    { line: 'home', answers: { why: 'trip' } },
  ],
])('%s', (_, changes, expected) => {
  // Each call must get the very object that the last one returned, because the history is looked
  // up by the draft's identity. A copy would start with an empty history, and no earlier value
  // could be removed or restored.
  const draft = changes.reduce<Loan>(
    (draft, [name, change]) =>
      withChoices(
        { steps, shared: ['answers'] },
        draft,
        change,
        steps.findIndex((step) => step.name === name),
      ),
    {},
  );
  expect(draft).toEqual(expected);
});
