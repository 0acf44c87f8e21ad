/*
 * Turns the footer that a server describes into one shape and derives from it which buttons appear
 * and whether a footer is needed. `shouldShowFooter` normalises first, because feedback and sticky
 * footers are looked up by key. The buttons keep their keys in both shapes.
 */
import type { FooterButton, FooterParams } from '../description/configuration';
import { entryOf } from '../description/reading';

const keysOfKinds = {
  checkbox: 'confirmationCheckbox',
  feedback: 'feedbackLikeDislike',
  sticky: 'stickyFooter',
  multiline: 'multilineFooter',
};

/** Servers send a footer's kind in `type`, or use the kind as the key. This converts the former to the latter. */
export function normaliseFooter(given: FooterParams = {}): FooterParams {
  if (!given.type) return given;
  const { mainButton, secondaryButton, tertiaryButton, passwordButton, type } = given;
  const key = entryOf(keysOfKinds, type.type);
  // For `type: { type: 'checkbox' }` the whole record ends up under `confirmationCheckbox`. Fields
  // other than the four buttons are dropped here, and without a matching key only the buttons
  // remain.
  return { mainButton, secondaryButton, tertiaryButton, passwordButton, ...(key && { [key]: type }) };
}

export interface ShownButton extends Required<FooterButton> {
  kind: 'primary' | 'secondary' | 'transparent';
  isSigned: boolean;
}

/** From top to bottom. */
export function buttonsOf({ passwordButton, mainButton, secondaryButton, tertiaryButton }: FooterParams): ShownButton[] {
  // The main button steps back to `secondary` when a password button with a title is above it.
  const places = [
    [passwordButton, 'primary', true],
    [mainButton, passwordButton?.title ? 'secondary' : 'primary', true],
    [secondaryButton, 'secondary', false],
    [tertiaryButton, 'transparent', false],
  ] as const;
  return places.flatMap(([button, kind, submits], place) => {
    // A button without a title is left out. `place` still counts it, so 0 means the password
    // button even then.
    if (typeof button?.title !== 'string' || !button.title) return [];
    // Confirmation follows the final `submitsForm`: a secondary button with `submitsForm: true`
    // also requires confirmation, unless the server says otherwise.
    const { title, action = {}, submitsForm = submits, requiresConfirmation = submitsForm } = button;
    return { title, action, submitsForm, requiresConfirmation, kind, isSigned: place === 0 };
  });
}

/**
 * The flag may be a boolean or the text 'true'. The text 'false' doesn't count, though it is
 * truthy.
 */
export const isSticky = ({ stickyFooter }: FooterParams): boolean =>
  Boolean(stickyFooter?.stickyFooterType) && [true, 'true'].includes(stickyFooter?.isStickyFooterEnabled ?? false);

/** A checkbox or lines alone don't need a footer. */
export function shouldShowFooter(given?: FooterParams): boolean {
  const footer = normaliseFooter(given);
  return buttonsOf(footer).length > 0 || Boolean(footer.feedbackLikeDislike?.title) || isSticky(footer);
}
