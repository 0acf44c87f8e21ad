/*
 * Holds the texts of the settings and of the language choice, with Portuguese first and English
 * second.
 */
import type { Labels } from '../labels/own';

export const settingsLabels = {
  configuracoes: ['Configurações', 'Settings'],
  trocarIdioma: ['Trocar idioma', 'Change language'],
  idiomaTexto: [
    'Tudo aqui muda na hora, também as mensagens do banco.',
    'Everything here changes at once, including messages from the bank.',
  ],
} satisfies Labels;
