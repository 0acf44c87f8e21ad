// A regular expression such as /(a+)+$/ could freeze the phone, and JavaScript can't interrupt it. So this is an implementation
// of our own that counts its steps. The built-in expressions are only used for single characters.

/** Returns the end of the match that starts at this position, including everything that follows. -1 if there is none. */
type Matcher = (text: string, at: number, next: (at: number) => number) => number;

const TOKEN =
  /\\u[\da-f]{4}|\\u\{[\da-f]+\}|\\x[\da-f]{2}|\\p\{[^}]*\}|\\.|\[(?:\\.|[^\]\\])*\]|\((?:\?[:=!])?|(?:[*+?]|\{\d+(?:,\d*)?\})\??|[\ud800-\udbff][\udc00-\udfff]|[\s\S]/gi;
const QUANTIFIER = /^(?:([*+?])|\{(\d+)(,)?(\d*)\})(\?)?$/;
const NONE = -1;

const nothing: Matcher = (_, at, next) => next(at);
const isWordAt = (text: string, at: number) => /\w/.test(text[at] ?? '');
const when =
  (holds: (text: string, at: number) => boolean): Matcher =>
  (text, at, next) =>
    holds(text, at) ? next(at) : NONE;

const places: Record<string, Matcher | undefined> = {
  '^': when((_, at) => at === 0),
  $: when((text, at) => at === text.length),
  '\\b': when((text, at) => isWordAt(text, at - 1) !== isWordAt(text, at)),
  '\\B': when((text, at) => isWordAt(text, at - 1) === isWordAt(text, at)),
};

interface Times {
  min: number;
  max: number;
  lazy: boolean;
}

const timesOf = ([, sign, from, comma, to, lazy]: string[]): Times => ({
  min: sign ? Number(sign === '+') : Number(from),
  max: sign === '?' ? 1 : sign || (comma && !to) ? Number.POSITIVE_INFINITY : Number(to || from),
  lazy: Boolean(lazy),
});

/** Single characters are repeated in a loop, because recursion would overflow the stack on long texts. */
function repeatedCharacter(character: Matcher, { min, max, lazy }: Times): Matcher {
  return (text, start, next) => {
    const ends = [start];
    while (ends.length <= max) {
      const end = character(text, ends[ends.length - 1], (at) => at);
      if (end === NONE) break;
      ends.push(end);
    }
    for (const at of lazy ? ends.slice(min) : ends.slice(min).reverse()) {
      const end = next(at);
      if (end !== NONE) return end;
    }
    return NONE;
  };
}

function repeated(inner: Matcher, { min, max, lazy }: Times): Matcher {
  return (text, start, next) => {
    const after = (count: number, at: number): number => {
      const more = () =>
        count < max ? inner(text, at, (end) => (end === at && count >= min ? NONE : after(count + 1, end))) : NONE;
      if (count < min) return more();
      const end = lazy ? next(at) : more();
      return end !== NONE ? end : lazy ? more() : next(at);
    };
    return after(0, start);
  };
}

/**
 * A regular expression without named groups and lookbehind. `step` is called for every attempt, and throws when the limit is
 * reached.
 */
export class Pattern {
  private readonly tokens: string[];
  private readonly matcher: Matcher;
  /** What each group has matched, for references such as \1. */
  private readonly groups: (string | undefined)[] = [];

  constructor(
    source: string,
    private readonly flags: string,
    private readonly step: () => void,
  ) {
    if (/[^gisu]/.test(flags)) throw new Error(`Unknown flags: ${flags}`);
    this.tokens = source.match(TOKEN) ?? [];
    this.matcher = this.readChoice();
    if (this.tokens.length > 0) throw new Error('A bracket closes nothing');
  }

  test = (text: string): boolean => this.find(text, 0) !== undefined;

  /** Returns the matches and the texts between them, of which there is one more. */
  cut(text: string, isGlobal = this.flags.includes('g')) {
    const matches: string[] = [];
    const around: string[] = [];
    let done = 0;
    for (let found = this.find(text, 0); found; found = this.find(text, Math.max(found.end, found.start + 1))) {
      matches.push(text.slice(found.start, found.end));
      around.push(text.slice(done, found.start));
      done = found.end;
      if (!isGlobal) break;
    }
    return { matches, around: [...around, text.slice(done)] };
  }

  private find(text: string, from: number) {
    this.groups.fill(undefined);
    for (let start = from; start <= text.length; start++) {
      const end = this.matcher(text, start, (at) => at);
      if (end !== NONE) return { start, end };
    }
    return undefined;
  }

  private readChoice(): Matcher {
    const first = this.readSequence();
    if (this.tokens[0] !== '|') return first;
    this.tokens.shift();
    const others = this.readChoice();
    return (text, at, next) => {
      const end = first(text, at, next);
      return end !== NONE ? end : others(text, at, next);
    };
  }

  private readSequence(): Matcher {
    if ([undefined, '|', ')'].includes(this.tokens[0])) return nothing;
    const token = this.tokens.shift() as string;
    const atom = this.readAtom(token);
    const counted: Matcher = (text, at, next) => {
      this.step();
      return atom(text, at, next);
    };
    const quantifier = QUANTIFIER.exec(this.tokens[0] ?? '');
    if (quantifier) this.tokens.shift();
    const repeat = token.startsWith('(') ? repeated : repeatedCharacter;
    const head = quantifier ? repeat(counted, timesOf(quantifier)) : counted;
    const rest = this.readSequence();
    return (text, at, next) => head(text, at, (end) => rest(text, end, next));
  }

  private readAtom(token: string): Matcher {
    if (token.startsWith('(')) {
      const group = token === '(' ? this.groups.push(undefined) - 1 : NONE;
      const inner = this.readChoice();
      if (this.tokens.shift() !== ')') throw new Error('A bracket stays open');
      const looksAhead = token === '(?=' || token === '(?!';
      return looksAhead
        ? when((text, at) => (inner(text, at, (end) => end) !== NONE) === (token === '(?='))
        : this.kept(group, inner);
    }
    if (/^\\[1-9]/.test(token)) {
      const group = Number(token[1]) - 1;
      return (text, at, next) => {
        const repeated = this.groups[group] ?? '';
        return text.startsWith(repeated, at) ? next(at + repeated.length) : NONE;
      };
    }
    if (token === '\\k') throw new Error('Named groups are not supported');
    const place = places[token];
    if (place) return place;
    const character = new RegExp(token, this.flags.replace('g', ''));
    // With the flag "u", an emoji counts as one character although it has two code units.
    const isWhole = this.flags.includes('u') || /^[\ud800-\udbff]/.test(token);
    return (text, at, next) => {
      const width = isWhole && (text.codePointAt(at) ?? 0) > 0xffff ? 2 : 1;
      return at < text.length && character.test(text.slice(at, at + width)) ? next(at + width) : NONE;
    };
  }

  /** Remembers what the group has matched while the rest of the pattern is tried. */
  private kept(group: number, inner: Matcher): Matcher {
    if (group === NONE) return inner;
    return (text, at, next) =>
      inner(text, at, (end) => {
        const before = this.groups[group];
        this.groups[group] = text.slice(at, end);
        const found = next(end);
        if (found === NONE) this.groups[group] = before;
        return found;
      });
  }
}
