import type { Tokens } from './tokens';

/** "01" is for panels attached to the screen, "02" for elements that float above it. */
export function getShadowLevelStyle(tokens: Tokens, level: '01' | '02') {
  return {
    shadowColor: tokens[`ShadowmobLevel${level}Color`],
    shadowOpacity: tokens[`ShadowmobLevel${level}Opactiy`],
    shadowRadius: tokens[`ShadowmobLevel${level}Radius`],
    shadowOffset: {
      width: tokens[`ShadowmobLevel${level}OffsetWidth`],
      height: tokens[`ShadowmobLevel${level}OffsetHeight`],
    },
    elevation: tokens[`ShadowmobLevel${level}Elevation`],
  };
}
