/*
 * Provides the colours for the classic components. `KovColors` combines fixed values with two
 * getters that ask for the active theme at each access, so one import serves every theme. The
 * other two objects are separate sets of plain values, which don't follow the theme.
 */
import { activeTheme, type Palette, type Tokens } from '@/design-system/theme';

/** The same in every theme. */
const fixedColours = {
  White: '#FFFFFF',
  WhiteInactive: 'rgba(255, 255, 255, 0.7)',
  WhiteBackground: '#FAFBFB',
  Black: '#10282F',
  BlackSecondary: '#576B71',
  BlackInactive: '#8C9B9F',
  BlackAbsolute: '#000000',
  BlackBorder: '#E3E9E8',
  BlackHint: '#576B71',
  BlackDivider: '#E3E9E8',
  Gray: '#C7D1D0',
  GraySecondary: '#EDF1F0',
  GrayBackground: '#F4F7F6',
  LightGray: '#E6EDEC',
  Blue: '#0E6B78',
  LightBlue: '#3C96A3',
  PaleBlue: '#E2F0F0',
  LightBlueGradient: '#CFE5E6',
  Red: '#B23525',
  RedSecondary: '#FBE9E6',
  Green: '#14714A',
  Yellow: '#FFB938',
  translucent: 'rgba(0, 0, 0, 0.3)',
  KovBlue: '#0B4A55',
  KovDarkBlue: '#08333C',
  KovYellow: '#FFB938',
  KovWhite: '#FFFFFF',
  KovBlackAbsolute: '#000000',
  KovGray: '#576B71',
  KovGraySecondary: '#EDF1F0',
  KovGray40: '#A9B5B8',
  KovGray50: '#8C9B9F',
  KovGray90: '#1F3940',
  KovSuportBlue: '#0E6B78',
  KovSuportBlue40: '#9FC4C9',
  KovSuportBlue60: '#6EA6AE',
  KovFinanceOthers: '#576B71',
};

type Colours = typeof fixedColours & {
  /** The active theme. Only read it while drawing: a value that is read when a module loads doesn't follow a change of theme. */
  readonly CurrentTheme: Palette;
  readonly VIZCurrentTheme: Tokens;
};

/**
 * This adds the getters to `fixedColours` itself and returns the same object. Properties defined
 * this way aren't enumerable, so a spread copy of `KovColors` lacks both themes. The cast is
 * needed because TypeScript doesn't see the added properties.
 */
export const KovColors = Object.defineProperties(fixedColours, {
  CurrentTheme: { get: () => activeTheme().palette },
  VIZCurrentTheme: { get: () => activeTheme().tokens },
}) as Colours;

/**
 * Not interchangeable with `KovColors`, even where names look alike: `blue` is #005aa5 here, but
 * `Blue` is #0E6B78 there.
 */
export const BasicColors = {
  background: '#f4f4f4',
  black: '#000000',
  blue: '#005aa5',
  lightBlue: '#1e88e5',
  yellow: '#fae128',
  white: '#ffffff',
  gray: '#dddddd',
  gray_10: 'rgba(0, 0, 0, 0.1)',
  gray_20: 'rgba(0, 0, 0, 0.2)',
  red: '#e11919',
  transparent: 'transparent',
  text: {
    regular: 'rgba(0, 0, 0, 0.54)',
    bold: 'rgba(0, 0, 0, 0.85)',
    light: 'rgba(255, 255, 255, 0.7)',
    disclaimer: 'rgba(0, 0, 0, 0.36)',
  },
};

/** Colours of the face-capture camera. */
export const Colors = {
  Amarelo: '#FFED00',
  Azul: '#005AA5',
  Cinza: '#CDCED4',
  Preto: '#000000',
  Branco: '#FFFFFF',
  PretoOpaco: 'rgba(0,0,0,0.6)',
  transparente: 'transparent',
  Roxo: '#841584',
};
