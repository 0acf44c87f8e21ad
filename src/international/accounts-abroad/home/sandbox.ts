/*
 * Supplies the practice bank's menu for accounts abroad and the entry that leads to this bundle.
 * The menu is kept once, as label keys and screen names, and written out in the customer's
 * language whenever it is asked for.
 */
import type { Answer, MenuEntry as SampleEntry } from '@/sandbox';
import { answerAbroad, fileOf } from '../frame/sandbox';
import { completeRotulos, type Rotulo } from '../labels/own';
import { getMenu, type MenuEntry } from './operations';

/**
 * The text must be an existing label key, so a misspelt one fails the type check. Groups have an
 * empty screen name and list their rows last.
 */
type Row = [text: Rotulo, screen: string, below?: Row[]];

const MENU: Row[] = [
  ['saldoEAtividade', 'AtividadeConta'],
  [
    'transferencias',
    '',
    [
      ['minhasTransferencias', 'TransferenciasTimeLine'],
      ['beneficiariosCadastrados', 'ListaBeneficiariosCadastrados'],
    ],
  ],
  ['cartoes', 'CartoesExterior'],
  [
    'servicos',
    '',
    [
      ['smsGerenciarNumeros', 'ListarNumerosCadastrados'],
      ['centralNotificacoes', 'CentralNotificacoes'],
      ['trocarSenha', 'TrocarSenha'],
      ['trocarIdioma', 'ListaSelecionarIdioma'],
      ['termosDeAcordo', 'TermosAcordo'],
      ['meusDados', 'DadosCliente'],
    ],
  ],
];

export const answers: Answer[] = [
  answerAbroad(getMenu, ({ customer }) => {
    const rotulos = completeRotulos(fileOf(customer).idioma);
    // Calls itself for the rows below. The row "transferencias" thus becomes a group with an empty
    // acao and two entries, while "cartoes" gets an empty list.
    const write = ([text, acao, below = []]: Row): MenuEntry => ({
      texto: rotulos[text],
      acao,
      subitemDeMenu: below.map(write),
    });
    return MENU.map(write);
  }),
];

export const menu: SampleEntry[] = [
  {
    group: 'Câmbio e exterior',
    text: 'Minha conta no exterior',
    description: 'Transferências, cartões e serviços',
    screen: 'ContasExterior',
    kinds: ['AAI'],
  },
];
