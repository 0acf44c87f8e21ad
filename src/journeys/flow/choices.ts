import type { Step } from './steps';

/** A value that a step has written into the draft. */
interface Choice {
  /** The index of the step. Without one the value is never removed. */
  place?: number;
  field: string;
  /** Only for `shared` fields: the member that was written. */
  member?: string;
  value: unknown;
}

interface History<Draft> {
  start: Draft;
  /** Latest last. */
  choices: Choice[];
}

/** How each draft was put together. */
const histories = new WeakMap<object, History<any>>();

function draftOf<Draft extends object>({ start, choices }: History<Draft>): Draft {
  const draft: Record<string, any> = { ...start };
  for (const { field, member, value } of choices)
    draft[field] = member === undefined ? value : { ...draft[field], [member]: value };
  return draft as Draft;
}

const without = <Draft>({ start, choices }: History<Draft>, places: (number | undefined)[]) => ({
  start,
  choices: choices.filter(({ place }) => !places.includes(place)),
});

const isSame = (one: unknown, other: unknown) => JSON.stringify(one) === JSON.stringify(other);

/** Whether the values of a step are still wanted after a change. Its own values don't count here: some steps are skipped once they have an answer. */
function stillHolds<Draft extends object>(steps: Step<Draft>[], place: number, before: History<Draft>, now: History<Draft>) {
  const { applies, dependsOn } = steps[place];
  if (dependsOn && !isSame(dependsOn(draftOf(before)), dependsOn(draftOf(now)))) return false;
  const isNeeded = (history: History<Draft>) => applies?.(draftOf(without(history, [place]))) !== false;
  return isNeeded(now) || !isNeeded(before);
}

/**
 * Writes the changes of the step at `place` into the draft. If another step no longer applies after that, or something it
 * depends on has changed, the values of that step are removed, and the earlier ones come back. So customers can go back and
 * choose something else: nothing of the former choice is sent, and everything that is still valid is kept.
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

  const before: History<Draft> = histories.get(draft) ?? { start: draft, choices: [] };
  const isReplaced = (old: Choice) =>
    news.some(({ field, member }) => old.place === place && old.field === field && old.member === member);
  let now = { ...before, choices: [...before.choices.filter((old) => !isReplaced(old)), ...news] };
  for (;;) {
    const others = new Set(now.choices.flatMap((choice) => (choice.place === place ? [] : (choice.place ?? []))));
    const gone = [...others].filter((each) => !stillHolds(steps, each, before, now));
    if (gone.length === 0) break;
    // Other steps may depend on the values that have just been removed.
    now = without(now, gone);
  }
  const changed = draftOf(now);
  histories.set(changed, now);
  return changed;
}
