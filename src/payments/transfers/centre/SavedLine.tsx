/*
 * Draws a saved transfer as a person's line that can be pressed, with an optional action beside
 * it.
 */
import type { ReactNode } from 'react';
import { PersonLine } from '@/journeys/lists/PersonLine';
import { portraitOf } from '../facts';
import type { SavedTransfer } from './saved';

interface Props {
  transfer: SavedTransfer;
  onSelect(transfer: SavedTransfer): void;
  action?: ReactNode;
}

/**
 * The name comes after the spread, so it replaces any nomeFavorecido in the profile data.
 */
export const SavedLine = ({ transfer, onSelect, action }: Props) => (
  <PersonLine
    {...portraitOf(transfer.formParameters, { ...transfer.profileUserDataParms, nomeFavorecido: transfer.name })}
    onPress={() => onSelect(transfer)}
    action={action}
  />
);
