import type { Step } from './steps';

/** A value that a step has written into the draft. */
interface Choice {
  /** The index of the step. Without one the value always counts. */
  place?: number;
  field: string;
  /** Only for `shared` fields: the member that was written. */
  member?: string;
  value: unknown;
  /** The situation in which it was written. Missing while the change is still being made. */
  ground?: Ground;
}

/** A step's situation: whether it applies, and what it depends on. */
interface Ground {
  applies: boolean;
  on?: string;
}

interface History<Draft> {
  start: Draft;
  /** Latest last. Those that don't count at the moment are kept too. */
  choices: Choice[];
}

/** How each draft was put together. */
const histories = new WeakMap<object, History<any>>();

function draftOf<Draft extends object>(start: Draft, choices: Choice[]): Draft {
  const draft: Record<string, any> = { ...start };
  for (const { field, member, value } of choices)
    draft[field] = member === undefined ? value : { ...draft[field], [member]: value };
  return draft as Draft;
}

const isSameChoice = (one: Choice, other: Choice) =>
  one.place === other.place && one.field === other.field && one.member === other.member && one.ground?.on === other.ground?.on;

/**
 * Writes the changes of the step at `place` into the draft. So that customers can go back and choose something else, the values
 * of a step only count as long as the step applies and what it depends on is the same. If not, the earlier values count again.
 * If the customer returns to the former choice, its values are back, too.
 */
export function withChoices<Draft extends object>(
  { steps, shared = [] }: { steps: Step<Draft>[]; shared?: (keyof Draft)[] },
  draft: Draft,
  changes: Partial<Draft>,
  place?: number,
): Draft {
  const known = draft as Record<string, any>;
  // Some steps pass the whole draft, with only a few new values in it.
  const isWhole = Object.keys(draft).every((field) => field in changes);
  const news = Object.entries<any>(changes).flatMap(([field, value]): Choice[] => {
    if (!shared.includes(field as keyof Draft)) return isWhole && value === known[field] ? [] : [{ place, field, value }];
    const members = Object.entries(value ?? {}).filter(([member, value]) => value !== known[field]?.[member]);
    return members.map(([member, value]) => ({ place, field, member, value }));
  });
  if (news.length === 0) return draft;

  const { start, choices }: History<Draft> = histories.get(draft) ?? { start: draft, choices: [] };
  /** The values of the step itself don't matter: some steps are skipped once they have an answer. */
  function groundOf(index: number, counting: Choice[]): Ground {
    const rest = draftOf(
      start,
      counting.filter((choice) => choice.place !== index),
    );
    return { applies: steps[index].applies?.(rest) !== false, on: JSON.stringify(steps[index].dependsOn?.(rest)) };
  }
  // In the order of the steps, because each one may depend on the values of those before it.
  let counting = [...choices, ...news];
  for (const index of steps.keys()) {
    if (!counting.some((choice) => choice.place === index)) continue;
    const now = groundOf(index, counting);
    counting = counting.filter(
      ({ place, ground }) => place !== index || !ground || (ground.on === now.on && (now.applies || !ground.applies)),
    );
  }

  const ground = place === undefined ? undefined : groundOf(place, counting);
  const made = news.map((choice) => ({ ...choice, ground }));
  const changed = draftOf(start, counting);
  histories.set(changed, {
    start,
    choices: [...choices.filter((old) => !made.some((each) => isSameChoice(each, old))), ...made],
  });
  return changed;
}
