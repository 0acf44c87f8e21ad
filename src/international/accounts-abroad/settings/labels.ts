import type { Labels } from '../labels/own';

export const settingsLabels = {
  configuracoes: ['Configurações', 'Settings'],
  trocarIdioma: ['Trocar idioma', 'Change language'],
  idiomaTexto: [
    'Tudo aqui muda na hora, e o banco também responde nele.',
    'Everything here changes at once, and the bank answers in it too.',
  ],
} satisfies Labels;
