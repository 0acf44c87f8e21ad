import { Note } from './Note';

/** Stands for a small part of a screen that couldn't be loaded: `<NotLoaded what="as devoluções deste Pix" />`. */
export const NotLoaded = ({ what }: { what: string }) => <Note>{`Não foi possível consultar ${what} agora.`}</Note>;
