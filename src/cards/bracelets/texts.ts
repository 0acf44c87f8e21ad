/*
 * Holds the Portuguese texts of the bracelet pages and provides the function that finds them by
 * key. The keys under `bracelets.bottomSheet.info` are put together in the actions from a kind of
 * change and an ending, so each kind needs all three endings here.
 */
import { defineTexts } from '../texts/defineTexts';

/**
 * The sheets are worded for different moments: those for block and unblock ask before the change,
 * those for use abroad report it afterwards. Their wording has to change along with the order of
 * steps in the actions.
 */
export const translate = defineTexts({
  'bracelets.onboarding.pageOne': 'Pague com um gesto, sem carteira e sem celular',
  'bracelets.onboarding.pageTwo': 'A pulseira usa o limite do seu cartão, e as compras vêm na mesma fatura',
  'bracelets.onboarding.pageThree': 'Perdeu? Bloqueie só a pulseira e continue usando o cartão',
  'bracelets.options.block': 'Bloquear temporariamente',
  'bracelets.options.unblock': 'Desbloquear pulseira',
  'bracelets.options.blockAbroad': 'Bloquear uso no exterior',
  'bracelets.options.unblockAbroad': 'Liberar uso no exterior',
  'bracelets.bottomSheet.info.block.title': 'Bloquear a pulseira?',
  'bracelets.bottomSheet.info.block.description': 'Ela recusa novas compras até você desbloquear. Seu cartão continua valendo.',
  'bracelets.bottomSheet.info.block.primaryButtonTitle': 'Bloquear',
  'bracelets.bottomSheet.info.unblock.title': 'Desbloquear a pulseira?',
  'bracelets.bottomSheet.info.unblock.description': 'Ela volta a pagar por aproximação.',
  'bracelets.bottomSheet.info.unblock.primaryButtonTitle': 'Desbloquear',
  'bracelets.bottomSheet.info.blockAbroad.title': 'Uso no exterior bloqueado',
  'bracelets.bottomSheet.info.blockAbroad.description': 'A pulseira agora só paga no Brasil.',
  'bracelets.bottomSheet.info.blockAbroad.primaryButtonTitle': 'Entendi',
  'bracelets.bottomSheet.info.unblockAbroad.title': 'Uso no exterior liberado',
  'bracelets.bottomSheet.info.unblockAbroad.description': 'A pulseira agora paga também em outros países.',
  'bracelets.bottomSheet.info.unblockAbroad.primaryButtonTitle': 'Entendi',
});
