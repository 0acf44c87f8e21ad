/*
 * Holds the Portuguese texts of the card controls and turns them into the `translate` function
 * used by the actions and options. Callers pass a key and, where the text has names in braces,
 * their values.
 */
import { defineTexts } from '../texts/defineTexts';

/**
 * The keys ending in `activeAbroadTitle` and `inactiveAbroadTitle` are put together from a state
 * in `abroadText`, so searching for the full key won't find that use. Names in braces must match
 * the caller's: `{ final: '1234' }` turns the CVV description into "Ele está impresso no cartão
 * final 1234."
 */
export const translate = defineTexts({
  'cards.cardInfo.options.cardLock.bottomSheetBlock.title': '{bandeira} final {final} bloqueado',
  'cards.cardInfo.options.cardLock.bottomSheetBlock.description':
    'Novas compras serão recusadas. O desbloqueio está disponível no mesmo menu.',
  'cards.cardInfo.options.cardLock.bottomSheetUnblock.title': '{bandeira} final {final} desbloqueado',
  'cards.cardInfo.options.cardLock.bottomSheetUnblock.description': 'Você já pode voltar a usar o cartão.',
  'cards.cardInfo.options.cardLock.bottomSheetUnblock.infoTitle': 'Bloqueio temporário',
  'cards.cardInfo.options.copyNumber.feedbackMessage': 'Número copiado',
  'cards.cardInfo.options.copyNumber.feedbackDescription': 'Cole-o apenas em lojas em que você confia.',
  'cards.cardInfo.options.copyNumber.infoTitle': 'Número do cartão',
  'cards.cardInfo.options.abroad.activeAbroadTitle': 'Habilitado',
  'cards.cardInfo.options.abroad.inactiveAbroadTitle': 'Desabilitado',
  'quickAccess.unlockedAbroadCardSection.title': 'Uso no exterior habilitado',
  'quickAccess.unlockedAbroadCardSection.description': 'O cartão agora funciona em lojas e sites de outros países.',
  'quickAccess.unlockedAbroadCardSection.infoTitle': 'Uso no exterior',
  'quickAccess.lockedAbroadCardSection.title': 'Uso no exterior desabilitado',
  'quickAccess.lockedAbroadCardSection.description': 'O cartão agora funciona somente no Brasil.',
  'quickAccess.lockedAbroadCardSection.infoTitle': 'Uso no exterior',
  'quickAccess.enabled': 'Ativado',
  'quickAccess.disabled': 'Desativado',
  'quickAccess.cvv.pageHeader': 'Liberar cartão',
  'quickAccess.cvv.title': 'Informe o código de segurança do seu cartão',
  'quickAccess.cvv.description': 'Ele está impresso no cartão final {final}.',
  'quickAccess.cvv.label': 'CVV',
  'quickAccess.cvv.primaryButtonTitle': 'Liberar cartão',
});
