/*
 * Checks the three themes and the colour conversion. A table pairs backgrounds with the text
 * colours used on them; the contrast of a pair is computed from the luminance of both colours, and
 * pairs under 4.5 are listed by name. Choosing a theme is tested on the module's shared active
 * theme, so the order of the ids matters there.
 */
import { describe, expect, it } from 'vitest';
import { activeTheme, changeTheme, hexToRgba, PrivateTheme, type Tokens, VedaduTheme, VelmarTheme } from '.';

type Colour = Extract<keyof Tokens, `Color${string}`>;

/**
 * Gives 0 for black and 1 for white. The slices at 1, 3 and 5 need the form "#rrggbb"; a
 * three-digit colour would end in NaN.
 */
function luminance(hex: string) {
  const [red, green, blue] = [1, 3, 5]
    .map((at) => Number.parseInt(hex.slice(at, at + 2), 16) / 255)
    .map((part) => (part <= 0.04045 ? part / 12.92 : ((part + 0.055) / 1.055) ** 2.4));
  return 0.2126 * red + 0.7152 * green + 0.0722 * blue;
}

/**
 * Sorting puts the lighter colour on top, so the order of the arguments doesn't matter: black and
 * white give 1.05 / 0.05 = 21 either way.
 */
function contrast(text: string, surface: string) {
  const [light, dark] = [luminance(text), luminance(surface)].sort((a, b) => b - a);
  return (light + 0.05) / (dark + 0.05);
}

/** The text colours that are used on each background. */
const texts: Partial<Record<Colour, Colour[]>> = {
  ColorBackgroundDefault: ['ColorTextDefault', 'ColorTextSoft', 'ColorTextCritical', 'ColorLinkDefault', 'ColorIconSuccess'],
  ColorBackgroundNeutralDefault: [
    'ColorTextDefault',
    'ColorTextSoft',
    'ColorTextCritical',
    'ColorLinkDefault',
    'ColorLinkPressed',
    'ColorFinancialValuePositive',
    'ColorFinancialValueNegative',
  ],
  ColorBackgroundPressed: ['ColorTextDefault', 'ColorTextSoft', 'ColorLinkDefault'],
  ColorBackgroundHighlightDefault: ['ColorTextOnHighlight', 'ColorLinkOnHighlight', 'ColorLinkOnHighlightSelected'],
  ColorBackgroundHighlightHard: ['ColorTextOnHighlight'],
  ColorBackgroundHighlightSoft: ['ColorTextDefault', 'ColorTextSoft', 'ColorTextHighlight'],
  ColorBackgroundCriticalSoft: ['ColorTextDefault', 'ColorTextCritical'],
  ColorBackgroundSuccessSoft: ['ColorTextDefault', 'ColorIconSuccess'],
  ColorBackgroundEmphasisSoft: ['ColorTextDefault', 'ColorTextSoft', 'ColorIconWarning'],
  ColorBackgroundEmphasisDefault: ['ColorTextDefault'],
  ColorButtonPrimaryDefault: ['ColorTextOnHighlight'],
  ColorTextCritical: ['ColorTextOnHighlight'],
};

describe('themes', () => {
  it.each([
    ['VedaduTheme', VedaduTheme],
    ['VelmarTheme', VelmarTheme],
    ['PrivateTheme', PrivateTheme],
  ] as [string, Tokens][])('%s is readable, with a contrast of at least 4.5', (_, tokens) => {
    // Collects the failing pairs first, so one run names them all instead of stopping at the
    // first.
    const unreadable = Object.entries(texts).flatMap(([surface, colours]) =>
      colours
        .filter((colour) => contrast(tokens[colour], tokens[surface as Colour]) < 4.5)
        .map((colour) => `${colour} on ${surface}`),
    );
    expect(unreadable).toEqual([]);
  });

  it('are chosen by id; an empty or unknown id means the default theme', () => {
    const idAfter = (id?: string) => {
      changeTheme(id);
      return activeTheme().id;
    };
    // The empty id follows "private" and "branco" follows "velmar", so both really have to switch
    // back to the standard theme. "branco" also shows that part of an id isn't enough.
    expect(['velmar', 'private', '', 'velmar', 'branco', undefined].map(idAfter)).toEqual([
      'velmar',
      'private',
      'vedadu_branco',
      'velmar',
      'vedadu_branco',
      'vedadu_branco',
    ]);
  });
});

describe('hexToRgba', () => {
  it('accepts three or six digits and refuses everything else', () => {
    expect(hexToRgba('#abc')).toBe('rgba(170,187,204,1)');
    expect(hexToRgba('#AABBCC', 0.3)).toBe('rgba(170,187,204,0.3)');
    for (const bad of ['aabbcc', '#abcd', '#aabbccdd', '#ggg', '']) expect(() => hexToRgba(bad)).toThrow('Bad Hex');
  });
});
