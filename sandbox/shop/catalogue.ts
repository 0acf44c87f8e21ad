// Everything that can be bought in the sandbox: all shops in the app share this small catalogue.
import { HOSTS } from '../hosts';
import type { Drawing } from './drawings';

/** The address of one of our drawings. `pictures.ts` creates the image when it's requested. */
export const pictureAt = (folder: string, name: string) =>
  `https://${HOSTS.DRAXEL_SERVER}/estatico/local/${folder}/imagens/${encodeURIComponent(name)}.png`;

/** The categories of the partner shops, with the bank's number for each. */
// biome-ignore format: a few to a line
export const categories: Record<number, string> = {
  1: 'Presentes', 2: 'Moda', 3: 'Livros e cursos', 4: 'Casa', 5: 'Bem-estar', 6: 'Bebês', 7: 'Pets', 8: 'Relógios', 9: 'Eletrônicos',
  10: 'Beleza', 11: 'Lojas de departamento', 12: 'Farmácias', 13: 'Viagens', 14: 'Comida', 15: 'Jogos', 18: 'Carros', 21: 'Informática',
};

/**
 * The place of a shop in `shops` matters, because `offerOf` counts from it: Casa Jatobá at index 0
 * has offer 500, and Brinquedos Serelepe at index 9 has 509. A new shop at the end leaves the
 * existing numbers alone, while one in the middle moves all that follow. A shop needs no products;
 * Pousadas do Rio has no row in `rows`.
 */
export interface Shop {
  /**
   * Rows and coupons refer to the shop by this text, and the compiler doesn't check the spelling
   * there. After a change here, rows that still use the old id drop out of `products` without an
   * error.
   */
  id: string;
  name: string;
  /**
   * A key of `categories`. Those keys have gaps (no 16, 17, 19 or 20), and the type accepts any
   * number, so a new value has to be checked by hand.
   */
  category: number;
  /** In per cent of the price. */
  cashback: number;
  /**
   * Six hexadecimal digits after a `#`, as in `colours`, but a shop's colour doesn't have to be
   * one of those.
   */
  colour: string;
}

// biome-ignore format: one shop a line
export const shops: Shop[] = [
  { id: 'casa-jatoba', name: 'Casa Jatobá', category: 4, cashback: 5, colour: '#9A5B34' },
  { id: 'tomada-e-cia', name: 'Tomada & Cia', category: 9, cashback: 2.5, colour: '#3F6FB5' },
  { id: 'livraria-mare-alta', name: 'Livraria Maré Alta', category: 3, cashback: 6, colour: '#1F7A8C' },
  { id: 'quintal-da-moda', name: 'Quintal da Moda', category: 2, cashback: 8, colour: '#C8553D' },
  { id: 'varzea-esportes', name: 'Várzea Esportes', category: 5, cashback: 4, colour: '#2E8B63' },
  { id: 'bom-focinho', name: 'Bom Focinho', category: 7, cashback: 7, colour: '#7A62B8' },
  { id: 'farmacia-boa-hora', name: 'Farmácia Boa Hora', category: 12, cashback: 3, colour: '#B23A5E' },
  { id: 'pousadas-do-rio', name: 'Pousadas do Rio', category: 13, cashback: 10, colour: '#0E6B78' },
  { id: 'cheiro-de-mato', name: 'Cheiro de Mato', category: 10, cashback: 9, colour: '#5E7A2E' },
  { id: 'brinquedos-serelepe', name: 'Brinquedos Serelepe', category: 6, cashback: 5, colour: '#D08A1D' },
];

/** The number of the shop's current offer. */
export const offerOf = (shop: Shop) => 500 + shops.indexOf(shop);

/**
 * One object for each colour of a row, derived from `rows` and not written by hand. The coffee
 * maker comes in two colours, so it appears twice, with the id 40101 both times and the skus
 * 401011 and 401012.
 */
export interface Product {
  /** The same for all colours of a product. */
  id: string;
  /** Different for each colour. */
  sku: string;
  /**
   * The first colour has the plain name, and the others add theirs: "Cafeteira Coadinha" is the
   * coral one, "Cafeteira Coadinha, petróleo" the second.
   */
  name: string;
  about: string;
  /**
   * The very object from `shops`, not a copy. `offerOf` finds it with `indexOf`, which compares
   * identity, so a copied shop would give -1 and the offer 499.
   */
  shop: Shop;
  /** In cents. */
  price: number;
  /** The price before the discount. The same as `price` if there is none. */
  fullPrice: number;
  /**
   * Made by `pictureAt` from the drawing and the colour's digits without `#`. The first headphones
   * end in `headphones-0E6B78.png`. Two products with the same drawing and colour share a picture.
   */
  image: string;
}

/**
 * Each entry has two uses. The key is the word added to product names, so it is Portuguese text
 * with its accents; the value, without its first character, becomes part of the picture's address.
 * That's why each value has to start with exactly one `#`.
 */
const colours = { azul: '#3F6FB5', coral: '#D9694F', verde: '#3FA579', roxo: '#7A62B8', rosa: '#D97B98', petróleo: '#0E6B78' };
/**
 * A tuple, so the order counts. `price` and `fullPrice` are both numbers in cents, and the
 * compiler can't notice if they are swapped. The colours come last because their number varies:
 * `products` reads the first three, would ignore a fourth, and makes nothing of a row without any.
 */
type Row = [
  drawing: Drawing,
  name: string,
  about: string,
  shop: string,
  price: number,
  fullPrice: number,
  ...colours: (keyof typeof colours)[],
];

// biome-ignore format: one product a line
const rows: Row[] = [
  ['headphones', 'Fone de ouvido Zunido Leve', 'Sem fio, com vinte horas de música em uma carga.', 'tomada-e-cia', 12_990, 15_990, 'petróleo', 'coral'],
  ['coffee', 'Cafeteira Coadinha', 'Faz doze xícaras e desliga sozinha.', 'casa-jatoba', 17_990, 17_990, 'coral', 'petróleo'],
  ['shoe', 'Tênis de corrida Ligeiro', 'Leve e firme, para o asfalto e para a terra.', 'varzea-esportes', 21_990, 27_490, 'azul', 'verde'],
  ['phone', 'Celular Pampa 5, 128 GB', 'Tela de 6,4 polegadas e bateria para dois dias.', 'tomada-e-cia', 149_900, 179_900, 'petróleo', 'roxo'],
  ['bag', 'Mochila Trilheira, 22 litros', 'Com capa de chuva e lugar para o notebook.', 'varzea-esportes', 15_990, 15_990, 'verde', 'azul'],
  ['lamp', 'Luminária de mesa Pirilume', 'Luz quente ou fria, com braço que dobra.', 'casa-jatoba', 8990, 11_990, 'petróleo', 'rosa'],
  ['watch', 'Relógio Pampa Passo', 'Conta passos, sono e batimentos.', 'tomada-e-cia', 39_900, 49_900, 'azul', 'rosa'],
  ['blender', 'Liquidificador Roda Viva, 900 W', 'Quatro velocidades e copo de dois litros.', 'casa-jatoba', 14_990, 14_990, 'coral', 'verde'],
  ['console', 'Controle sem fio Fliperê', 'Para computador, celular e televisão.', 'tomada-e-cia', 18_990, 22_990, 'roxo', 'azul'],
  ['book', 'Contos do Rio Comprido', 'Treze histórias de quem vive na beira do rio.', 'livraria-mare-alta', 3990, 4990, 'petróleo'],
  ['speaker', 'Caixa de som Zunido Praia', 'Toca doze horas e não tem medo de água.', 'tomada-e-cia', 24_990, 24_990, 'coral', 'azul'],
  ['ball', 'Bola de futebol Várzea', 'Tamanho oficial, costurada à mão.', 'varzea-esportes', 7990, 9990, 'petróleo', 'coral'],
  ['television', 'TV Janelão 50", 4K', 'Com os canais da internet e três entradas HDMI.', 'tomada-e-cia', 219_900, 259_900, 'azul'],
  ['plant', 'Vaso com jiboia', 'Cresce à sombra e pede água uma vez por semana.', 'casa-jatoba', 5990, 5990, 'coral', 'azul'],
  ['perfume', 'Colônia Capim-Limão, 100 ml', 'Fresca, para depois do banho.', 'cheiro-de-mato', 8490, 9990, 'verde', 'rosa'],
  ['shirt', 'Camiseta de algodão Quintal', 'Do P ao GG, de algodão do sertão.', 'quintal-da-moda', 4990, 6990, 'verde', 'coral', 'azul'],
  ['pan', 'Frigideira Moringá, 24 cm', 'Antiaderente, serve em todos os fogões.', 'casa-jatoba', 9990, 12_490, 'coral', 'petróleo'],
  ['blocks', 'Blocos de montar Serelepe', 'Cento e vinte peças, a partir de três anos.', 'brinquedos-serelepe', 6990, 6990, 'azul'],
  ['laptop', 'Notebook Pampa Escola, 14"', 'Leve, com 8 GB de memória e 256 GB de espaço.', 'tomada-e-cia', 269_900, 299_900, 'azul', 'verde'],
  ['glasses', 'Óculos de sol Meio-Dia', 'Lentes com proteção UV 400.', 'quintal-da-moda', 12_990, 12_990, 'petróleo', 'coral'],
  ['bowl', 'Comedouro para cães, 1 litro', 'De cerâmica, pesado o bastante para não virar.', 'bom-focinho', 3490, 4490, 'azul', 'rosa'],
  ['chair', 'Cadeira Varanda', 'Com encosto acolchoado e pés de madeira.', 'casa-jatoba', 32_990, 39_990, 'petróleo', 'coral'],
  ['bottle', 'Garrafa térmica Nascente, 750 ml', 'Doze horas quente, um dia inteiro fria.', 'varzea-esportes', 6990, 8490, 'verde', 'roxo'],
  ['bicycle', 'Bicicleta Ladeira, aro 26', 'Dezoito marchas e freio a disco.', 'varzea-esportes', 109_900, 129_900, 'coral', 'azul'],
  ['mug', 'Caneca Boa Prosa, 350 ml', 'De cerâmica, vai ao micro-ondas.', 'casa-jatoba', 2990, 3990, 'azul', 'coral', 'verde'],
  ['umbrella', 'Guarda-chuva Garoa', 'Abre sozinho e cabe na bolsa.', 'quintal-da-moda', 5490, 5490, 'roxo', 'petróleo'],
  ['cream', 'Creme de andiroba, 200 g', 'Para mãos e pés secos.', 'cheiro-de-mato', 3890, 4590, 'verde', 'rosa'],
  ['cap', 'Boné Sombra Boa', 'Ajusta atrás e seca depressa.', 'quintal-da-moda', 4490, 5990, 'azul', 'coral'],
  ['notebook', 'Caderno Rascunho, 200 folhas', 'Papel reciclado, com pauta.', 'livraria-mare-alta', 2490, 2490, 'coral', 'azul', 'verde'],
  ['brush', 'Escova de dentes Bom-Dia', 'Cerdas macias e cabo de bambu.', 'farmacia-boa-hora', 1290, 1590, 'verde', 'azul'],
  ['cream', 'Protetor solar Veranico, FPS 50', 'Não escorre e não deixa a pele branca.', 'farmacia-boa-hora', 4990, 6490, 'coral'],
  ['ball', 'Bola para cães Pega-Pega', 'Boia na água e aguenta mordida.', 'bom-focinho', 1990, 1990, 'verde', 'rosa'],
  ['book', 'Receitas de uma panela só', 'Cinquenta pratos para o dia a dia.', 'livraria-mare-alta', 5490, 6990, 'coral'],
];

/** All products in their first colour, followed by the other colours. */
export const products: Product[] = [0, 1, 2].flatMap((turn) =>
  rows.flatMap(([drawing, name, about, seller, price, fullPrice, ...comesIn], index) => {
    // Undefined once a row has run out of colours. The television has only `azul`, so it yields a
    // product in turn 0 and none in turns 1 and 2.
    const colour = comesIn[turn];
    const shop = shops.find(({ id }) => id === seller);
    // `flatMap` removes the empty array, so no gap remains in the list. `index` still counts the
    // skipped row, which keeps the ids of the rows after it the same.
    if (!colour || !shop) return [];
    // Depends on the row's position, not on the turn, so all colours of a row get the same id: the
    // headphones at index 0 are 40100, the last row at index 32 is 40132. A row inserted in the
    // middle changes the id and sku of every row below it; one added at the end changes none.
    const id = String(40_100 + index);
    return {
      id,
      sku: `${id}${turn + 1}`,
      name: turn ? `${name}, ${colour}` : name,
      about,
      shop,
      price,
      fullPrice,
      image: pictureAt('produtos', `${drawing}-${colours[colour].slice(1)}`),
    };
  }),
);

export interface GiftCard {
  /**
   * Coupons name a brand by this id in `partner`, where shop ids can stand too. Three capitals
   * here and lower-case words there keep the two apart.
   */
  id: string;
  name: string;
  /**
   * `games` and `gamer` are different groups despite the similar spelling: Reino de Pixels is in
   * the first, Fliperê Play in the second.
   */
  kind: 'games' | 'gamer' | 'others';
  colour: string;
  /**
   * Left out when there is nothing to announce, so code that reads it has to expect undefined.
   */
  tag?: string;
  /** The available amounts, in cents. */
  amounts: number[];
}

// biome-ignore format: one brand a line
export const giftCards: GiftCard[] = [
  { id: 'RDP', name: 'Reino de Pixels', kind: 'games', colour: '#7A62B8', tag: 'Novo', amounts: [3000, 5000, 10_000] },
  { id: 'ENL', name: 'Entrega Ligeira', kind: 'others', colour: '#C8553D', amounts: [2500, 5000] },
  { id: 'SNJ', name: 'Sonora Já', kind: 'others', colour: '#2E8B63', tag: '1 mês grátis', amounts: [2190, 6570] },
  { id: 'CNA', name: 'Cine Aurora', kind: 'others', colour: '#B23A5E', amounts: [2800, 5600] },
  { id: 'FDM', name: 'Flor de Mandacaru', kind: 'others', colour: '#5E7A2E', amounts: [6000, 12_000] },
  { id: 'FLP', name: 'Fliperê Play', kind: 'gamer', colour: '#0E6B78', tag: 'Assinatura', amounts: [2990, 8970] },
  { id: 'ARC', name: 'Arcade da Praia', kind: 'gamer', colour: '#B4540A', amounts: [2500, 5000] },
  { id: 'TNC', name: 'Turma do Controle', kind: 'gamer', colour: '#6B5BB5', amounts: [1990, 5970] },
  { id: 'CRL', name: 'Corrida Lunar', kind: 'games', colour: '#2A2F55', amounts: [1500, 3000, 6000] },
  { id: 'VDC', name: 'Vou de Carona', kind: 'others', colour: '#0B4A55', amounts: [2000, 5000] },
  { id: 'IDB', name: 'Ilha dos Bichos', kind: 'games', colour: '#3FA579', amounts: [2000, 4000] },
  { id: 'TRL', name: 'Torneio Relâmpago', kind: 'games', colour: '#D08A1D', amounts: [2500, 5000] },
  { id: 'MSP', name: 'Masmorra Perdida', kind: 'games', colour: '#6B4A3A', amounts: [3500, 7000] },
  { id: 'NVM', name: 'Nave Mestra', kind: 'games', colour: '#3F6FB5', amounts: [3000, 9000] },
];

/**
 * The texts are fixed and don't follow the data they agree with. "25%" fits the lamp, at 8990
 * instead of 11990 cents, "R$ 15,00" the smallest gift card amount, 1500 cents, and "10%" the
 * cashback of Pousadas do Rio. Whoever changes those numbers has to change the text as well.
 */
export interface Highlight {
  id: string;
  title: string;
  text: string;
  /**
   * Typed as `Drawing`, like the first column of `rows`, so the compiler rejects a name that isn't
   * in that type.
   */
  drawing: Drawing;
  /**
   * A pale tint in each banner, whereas `colour` repeats one of the stronger values from
   * `colours`.
   */
  ground: string;
  colour: string;
}

// biome-ignore format: one banner a line
export const highlights: Highlight[] = [
  { id: 'semana-da-casa', title: 'Semana da casa', text: 'Até 25% de desconto', drawing: 'lamp', ground: '#FFF3DA', colour: '#0E6B78' },
  { id: 'bons-jogos', title: 'Bora jogar?', text: 'Cartões a partir de R$ 15,00', drawing: 'console', ground: '#E7E9F6', colour: '#7A62B8' },
  { id: 'pe-na-estrada', title: 'Pé na estrada', text: '10% do valor volta para você', drawing: 'bag', ground: '#E3F4EB', colour: '#D9694F' },
];

/**
 * Only `id` tells coupons apart, since a partner can have several: Pousadas do Rio has numbers 3
 * and 12. Without `town` a coupon isn't tied to a place, and without `points` it has nothing to do
 * with points.
 */
export interface Coupon {
  /** The number of the benefit. */
  id: number;
  title: string;
  /**
   * The conditions exist only as words here. No field holds the minimum of R$ 99,00 or the days of
   * the week, so code can't calculate with them.
   */
  text: string;
  /** The shop or the brand of the gift card. */
  partner: string;
  /**
   * Capitals and digits without accents, as in `SABADAO`. The codes in the list are all different,
   * but nothing checks this when one is added.
   */
  code: string;
  /**
   * Not copied from the partner: the pharmacy is in category 12 as a shop, but its coupon has 5.
   * The value 16 also occurs here and has no entry in `categories`, so a lookup there gives
   * undefined.
   */
  category: number;
  /** Set if the coupon is only accepted in one town. */
  town?: string;
  /** Whether using the coupon earns points or costs points. */
  points?: 'earns' | 'uses';
}

// biome-ignore format: one coupon a line
export const coupons: Coupon[] = [
  { id: 1, title: 'Cinema em dobro', text: 'Dois ingressos pelo preço de um, às quartas.', partner: 'CNA', code: 'QUARTA2', category: 16 },
  { id: 2, title: '15% na farmácia', text: 'Em produtos de higiene e cuidado com a pele.', partner: 'farmacia-boa-hora', code: 'BOAHORA15', category: 5 },
  { id: 3, title: '10% na pousada', text: 'De domingo a quinta, o ano inteiro.', partner: 'pousadas-do-rio', code: 'RIO10', category: 13 },
  { id: 4, title: 'Frete grátis', text: 'Em compras acima de R$ 99,00.', partner: 'livraria-mare-alta', code: 'LEIAMAIS', category: 16 },
  { id: 5, title: '20% para o seu pet', text: 'Na primeira compra de ração.', partner: 'bom-focinho', code: 'AUAU20', category: 4 },
  { id: 6, title: 'Dois por um', text: 'Na segunda camiseta da mesma cor.', partner: 'quintal-da-moda', code: 'QUINTAL2', category: 2 },
  { id: 7, title: 'Sobremesa grátis', text: 'Peça o jantar até as 19h.', partner: 'ENL', code: 'DOCINHO', category: 14, town: 'Brasília' },
  { id: 8, title: 'Primeira corrida', text: 'R$ 15,00 de desconto na ida ao trabalho.', partner: 'VDC', code: 'BORALA15', category: 13, town: 'Brasília' },
  { id: 9, title: 'Aula de corrida', text: 'No parque, aos sábados de manhã.', partner: 'varzea-esportes', code: 'SABADAO', category: 5, town: 'Goiânia' },
  { id: 10, title: 'Pontos em dobro', text: 'Em móveis e luminárias pagos com o seu cartão.', partner: 'casa-jatoba', code: 'DOBROCASA', category: 4, points: 'earns' },
  { id: 11, title: '500 pontos a mais', text: 'No primeiro mês de músicas sem propaganda.', partner: 'SNJ', code: 'OUVIR500', category: 16, points: 'earns' },
  { id: 12, title: 'Diária com pontos', text: 'Pague a segunda noite com os pontos que já tem.', partner: 'pousadas-do-rio', code: 'NOITE2', category: 13, points: 'uses' },
  { id: 13, title: 'Presente com pontos', text: 'Flores entregues no mesmo dia.', partner: 'FDM', code: 'FLORPONTO', category: 16, points: 'uses' },
];
