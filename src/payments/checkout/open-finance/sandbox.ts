import { ANY, answer, type Bank, cents, drawLogo, otherBanks, refuse } from '@/sandbox';
import { beginAttempt } from '../register/attempts/sandbox';
import { issueCharge, type NewCharge } from '../register/sandbox';
import { PAYMENT_TYPE } from '../shared/codes';
import { addressFor } from './institution/sandbox';
import { type Brand, getAllBrandList, isOPFAccepted, startAuthorisation } from './operations';

const listaTipoPagamento = [{ codigoTipoPagamento: PAYMENT_TYPE.PISP }];
const brands: Brand[] = [
  ...Object.values(otherBanks).map(({ brand, name }) => ({ numero: brand, nome: name, listaTipoPagamento })),
  ...['Banco Aroeira', 'Banco do Cerrado', 'Cooperativa Vale Verde', 'Ipê Pagamentos', 'Maré Conta Digital'].map(
    (nome, place) => ({
      numero: 101 + place,
      nome,
      listaTipoPagamento,
    }),
  ),
  { numero: 201, nome: 'Corretora Buriti' },
];

export const brandOf = (number: string | number) => brands.find(({ numero }) => String(numero) === String(number));

const COLOURS = ['#2A5CAA', '#6B4FA0', '#A5482E', '#7A5E2A', '#14714A', '#8A3B6B', '#0E6B78', '#5A6E74'];

export async function withLogo(brand: Brand): Promise<Brand> {
  const [letter] = brand.nome.replace(/^(Banco|Cooperativa|Corretora) (do )?/, '');
  return { ...brand, logoBase64: await drawLogo(letter, COLOURS[brands.indexOf(brand)]) };
}

/** Creates a charge that can be paid only once, and only from another institution. */
export const issueTransfer = (bank: Bank, given: Omit<NewCharge, 'kinds'>) =>
  issueCharge(bank, { ...given, kinds: [PAYMENT_TYPE.PISP], isSingle: true });

export const answers = [
  answer(getAllBrandList, async () => ({ listaMarca: await Promise.all(brands.map(withLogo)) })),
  answer(
    startAuthorisation,
    ({ body, bank, customer }) => {
      const brand = brandOf(body.numeroMarcaParticipanteOpenbankingDebito);
      if (!brand || !isOPFAccepted(brand)) throw refuse(422, 'Esta instituição não faz pagamentos por Open Finance');
      const attempt = beginAttempt(
        bank,
        customer,
        body.numeroSolicitacaoPagamento,
        PAYMENT_TYPE.PISP,
        cents(body.valorPagamento),
      );
      return { numeroPagamento: attempt.number, urlRedirecionamento: addressFor(bank, attempt, brand.nome) };
    },
    { fields: { numeroSolicitacaoPagamento: ANY, numeroMarcaParticipanteOpenbankingDebito: ANY, valorPagamento: ANY } },
  ),
];
