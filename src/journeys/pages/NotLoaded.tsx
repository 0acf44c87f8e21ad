import { useEffect } from 'react';
import { awaitPart } from '@/core/query';
import { Note } from './Note';

/**
 * Stands for a small part of a screen that couldn't be loaded: `<NotLoaded what="as devoluções deste Pix" />`. If only the line was
 * missing, the part comes by itself.
 */
export function NotLoaded({ what }: { what: string }) {
  useEffect(awaitPart, []);
  return <Note>{`Não foi possível consultar ${what} agora.`}</Note>;
}
