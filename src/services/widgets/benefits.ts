import { CouponsDestaques } from '../rewards/coupons/operations';
import { journeys } from '../shared/journeys';
import { shopSection } from '../storefront';

/** Coupons of the bank's partners. */
export const benefitsWidget = shopSection({
  id: 'benefits',
  title: 'Benefícios',
  actions: [{ id: 'all benefits', label: 'Ver tudo', target: journeys.benefits('widget') }],
  count: 6,
  load: () => CouponsDestaques(),
  toCard: ({ id, titulo, descricao, textoEnderecoImagem }) => ({
    id: String(id),
    label: titulo,
    description: descricao,
    image: textoEnderecoImagem,
    event: { category: 'HOME', action: 'CLICK', name: `HOME||BENEFITS||${id}` },
    target: journeys.benefits('cupon', { codigoBeneficio: id }),
  }),
});
