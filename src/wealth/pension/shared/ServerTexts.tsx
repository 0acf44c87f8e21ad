import { useAnswer } from '@/core/query';
import { Caption } from '@/design-system/components/text/Caption';
import { getScreenTexts } from './operations';
import { findTextByFieldName } from './texts';

/** Legal texts by the pension company. If they can't be loaded, the screen works without them. */
export function ServerTexts({ group, names }: { group: string; names: string[] }) {
  const texts = useAnswer(getScreenTexts, { grupo: group }).data;
  return names.map((name) => {
    const text = findTextByFieldName(texts, name);
    return text ? <Caption key={name}>{text}</Caption> : null;
  });
}
