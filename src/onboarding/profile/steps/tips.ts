/**
 * Holds the tips shown for document photos and selfies. The lists share entries, so changing one
 * here can alter several of them.
 */
const light = { label: 'Escolha um lugar bem iluminado', icon: 'ui-tips' };
const bareFace = [
  { label: 'Não use óculos, chapéu nem boné', icon: 'ui-no-glasses' },
  { label: 'Evite deixar o cabelo no rosto', icon: 'seguranca-user-profile' },
];

/**
 * FRONT_TIPS spreads this list, so a tip added here appears there too.
 */
export const BACK_TIPS = [light, { label: 'Evite sombras no documento', icon: 'ui-eclipse' }];

export const FRONT_TIPS = [
  { label: 'A frente é o lado que tem sua foto', icon: 'ui-register' },
  ...BACK_TIPS,
  { label: 'Se for foto da CNH, retire-a do plástico', icon: 'ui-register-cover' },
];

export const SELFIE_TIPS = [{ label: 'Enquadre seu rosto', icon: 'seguranca-facial-biometric' }, light, ...bareFace];
/**
 * The label after the spread replaces the one from light, while the icon stays.
 */
export const FACETEC_TIPS = [{ ...light, label: 'Vá para um local bem iluminado' }, ...bareFace];
