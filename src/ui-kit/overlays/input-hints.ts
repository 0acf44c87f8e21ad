/*
 * Builds the Portuguese sentences that a screen reader speaks for the inputs and buttons of a
 * sheet with one or two text fields. The shared fragments are put together first and then joined,
 * so that each hint names the controls next to it.
 */
import type { InputBody } from './KovInputSheet';

type Texts = Pick<InputBody, 'placeholder' | 'label' | 'primaryButtonTitle' | 'secondaryButtonTitle' | 'secondInput'>;

const TYPE = '. Aperte duas vezes para digitar, mova o dedo para baixo para acessar ';

/** Hints for screen readers that tell what the next control is. */
export function inputHints({ placeholder = '', label, primaryButtonTitle = '', secondaryButtonTitle, secondInput }: Texts) {
  const buttons = secondaryButtonTitle
    ? `os botões de ${primaryButtonTitle} e ${secondaryButtonTitle}`
    : `o botão de ${primaryButtonTitle}`;
  const fields = secondInput ? 'os campos de entrada de texto' : 'o campo de entrada de texto';
  // A missing or empty name gives an empty string instead of a sentence with "undefined" in it.
  const field = (name?: string) => (name ? `o campo de texto ${name}` : '');
  // Without a second button this is empty, but the full stop after it in `primary` stays: "Botão
  // de OK. . mova o dedo…".
  const toLeft = secondaryButtonTitle ? `mova o dedo para a esquerda para acessar o botão de ${secondaryButtonTitle}` : '';
  return {
    first: `${placeholder}${TYPE}${secondInput ? field(secondInput.label) : buttons}, mova para cima para informações.`,
    second: secondInput ? `${secondInput.placeholder ?? ''}${TYPE}${buttons}, mova para cima para acessar ${field(label)}.` : '',
    primary: `Botão de ${primaryButtonTitle}. ${toLeft}. mova o dedo para cima para acessar ${fields}`,
    secondary: `Botão de ${secondaryButtonTitle ?? ''}. mova o dedo para a direita para acessar o botão de ${primaryButtonTitle}. mova o dedo para cima para acessar ${fields}`,
  };
}
