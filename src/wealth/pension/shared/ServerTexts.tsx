import { Caption } from '@/design-system/components/text/Caption';
import { getScreenTexts } from './operations';
import { findTextByFieldName } from './texts';
import { usePension } from './usePension';

/** The company's small print. A screen can do without it. */
export function ServerTexts({ group, names }: { group: string; names: string[] }) {
  const texts = usePension(['texts', group], () => getScreenTexts({ grupo: group })).data;
  return names.map((name) => {
    const text = findTextByFieldName(texts, name);
    return text ? <Caption key={name}>{text}</Caption> : null;
  });
}
