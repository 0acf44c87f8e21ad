import type { Card } from '../store';

/** Shared by all orders that replace a card. While one of them is unconfirmed, no other is sent, so the fee isn't paid twice. */
export const successorOf = ({ id }: Card) => `successor of card ${id}`;
