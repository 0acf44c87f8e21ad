import { addActivityListener } from '@/core/ports';

/** The page's title is that of the screen. Browsers keep it in their history, so it gets no names, amounts or numbers of accounts. */
export function followTitles() {
  addActivityListener(({ kind, name, label = name, isPersonal }) => {
    if (kind !== 'title' && kind !== 'logout') return;
    document.title = label && !isPersonal && !/\d/.test(label) ? `${label} – Kov` : 'Kov';
  });
}
