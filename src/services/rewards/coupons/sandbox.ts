import { answer, catalogue, described, type JourneyVisit, refuse, type SandboxJourney } from '@/sandbox';
import { CouponsDestaques } from './operations';

const { coupons, pictureAt } = catalogue;
const { goTo, LEAVE, linesOf, screen } = described;

export const answers = [
  answer(CouponsDestaques, () => ({
    listaAtributo: coupons.map(({ id, title, text, partner }) => ({
      id,
      titulo: title,
      descricao: text,
      textoEnderecoImagem: pictureAt('parceiros', partner),
    })),
  })),
];

const list = () =>
  screen('HeaderList', 'Vantagens', {
    headerProps: { title: 'Cupons para você', description: 'Escolha um e mostre o código na loja.' },
    listProps: {
      items: coupons.map(({ id, title, text, partner }) => ({
        image: pictureAt('parceiros', partner),
        title,
        description: text,
        action: goTo('cupon', { codigoBeneficio: id }),
      })),
    },
  });

function detail({ params: { codigoBeneficio } }: JourneyVisit) {
  const coupon = coupons.find(({ id }) => id === Number(codigoBeneficio));
  if (!coupon) throw refuse(404, 'Este cupom terminou.');
  const news = { icon: 'rewards-gift', title: coupon.title, description: coupon.text, lines: linesOf({ Código: coupon.code }) };
  return screen('IntroVIZ', 'Cupom', news, { footerParams: { mainButton: { title: 'Concluir', action: LEAVE } } });
}

export const journeys: SandboxJourney[] = [
  { partnerName: 'beneficios', serviceName: 'vantagens-novo', start: list, screens: { cupon: detail } },
];
