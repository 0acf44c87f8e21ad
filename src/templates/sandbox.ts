// The template server itself is in `sandbox/templates/`, together with the journeys that belong to no area.
import { drawQrCode, type FeatureSandbox, type MenuEntry } from '@/sandbox';

/**
 * Shared part of the menu entries that open a journey on the 'Ostrel' screen. `as const` keeps the
 * group and screen as literal types rather than plain strings.
 */
const journey = (partnerName: string, serviceName: string) => ({
  group: 'Serviços' as const,
  screen: 'Ostrel' as const,
  params: { partnerName, serviceName, entryPoint: 'menu' },
});

/**
 * `satisfies` checks these fields against `MenuEntry` without changing their type to it.
 */
const paying = { kinds: ['PF', 'YOUTH', 'PJ'], movesMoney: true } satisfies Partial<MenuEntry>;

export const menu: MenuEntry[] = [
  { ...journey('mobile-kov', 'recarga-celular'), ...paying, text: 'Recarga de celular' },
  { ...journey('mobile-kov', 'lojinha'), ...paying, text: 'Lojinha Kov', description: 'Compre com o saldo da conta' },
  { ...journey('rlc', 'agendamento'), text: 'Agendar atendimento', description: 'Na agência ou por telefone' },
];

export const parameters = { FACILIDADES_SUPERAPP: 'true', ENABLE_INTERCEPTOR: 'true' };

/**
 * The image is drawn when the function is called, not when this module loads.
 */
export const files: FeatureSandbox['files'] = { 'etiqueta.png': () => drawQrCode('lojinha:caneca') };
