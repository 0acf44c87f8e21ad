import { defineTexts } from '../texts/defineTexts';

export const translate = defineTexts({
  'cards.virtualCards.onboarding.buy': 'Compre pela internet sem expor o número do seu cartão',
  'cards.virtualCards.onboarding.limit': 'Você define o limite, a validade e se ele vale para assinaturas',
  'cards.virtualCards.onboarding.create': 'Crie quantos precisar e exclua quando quiser. As compras vêm na mesma fatura',
  'virtualCardLimit.cardLimit.title': 'Limite do cartão',
  'virtualCardLimit.cardLimit.description': 'Quanto ele pode gastar, somando todas as compras',
  'virtualCardLimit.cardLimit.limitLabel': 'Limite do cartão virtual',
  'virtualCardLimit.purchaseLimit.title': 'Limite por compra',
  'virtualCardLimit.purchaseLimit.description': 'Compras acima deste valor são recusadas',
  'virtualCardLimit.purchaseLimit.limitLabel': 'Limite por compra (opcional)',
  'cards.virtualCards.virtualCard.deleteCard.request.title': 'Excluir o cartão {name}?',
  'cards.virtualCards.virtualCard.deleteCard.request.description':
    'Novas compras e assinaturas com este número serão recusadas. As que você já fez continuam na fatura.',
  'cards.virtualCards.virtualCard.deleteCard.request.confirmButton': 'Excluir',
  'cards.virtualCards.virtualCard.deleteCard.request.cancelButton': 'Manter cartão',
  'cards.virtualCards.virtualCard.deleteCard.response.okButton': 'Entendi',
  'cards.virtualCards.virtualCardSettings.updatedSuccessfully': 'Cartão virtual atualizado.',
});

const limitTexts = (kind: 'cardLimit' | 'purchaseLimit') => ({
  title: translate(`virtualCardLimit.${kind}.title`),
  description: translate(`virtualCardLimit.${kind}.description`),
  limitLabel: translate(`virtualCardLimit.${kind}.limitLabel`),
});

export const VirtualCardLimitTexts = { cardLimit: limitTexts('cardLimit'), purchaseLimit: limitTexts('purchaseLimit') };
