import type { Card } from '../store';

/** The `id` of every order that replaces a card: while one of them is unconfirmed, no other is sent, and no fare paid twice. */
export const successorOf = ({ id }: Card) => `successor of card ${id}`;
