import { Note } from '@/journeys/pages/Note';

/** Customers who only have a card, for example, already have passwords, and would try them until the new account is locked. */
export const FormerPassword = ({ digits }: { digits: 6 | 8 }) => (
  <Note>{`Já tem uma senha de ${digits} dígitos no Kov? A nova vale no lugar dela.`}</Note>
);
