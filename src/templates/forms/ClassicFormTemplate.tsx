/*
 * Draws the items of a form and fades out those whose names are in a list of hidden ones. Controls
 * inside the form change that list by sending show and hide events through the `Events` context.
 */
import { useCallback, useState } from 'react';
import { KovFade } from '@/ui-kit/basics/KovFade';
import type { Item, TemplateProps } from '../description/configuration';
import { recordsOf } from '../description/reading';
import { Frame } from '../frame/Frame';
import { InPortions } from '../frame/InPortions';
import { knownItems, TypedItem } from '../items/Items';
import { controlTypes, Events } from './controls';
import { fieldKeysOf } from './rules';

/**
 * Accepts one name or a list. Hiding may add a name twice, which does no harm because showing
 * removes every copy: `['a', 'b', 'a']` becomes `['b']` after showing `a`.
 */
function afterEvent(hidden: unknown[], { type, names = [] }: Item): unknown[] {
  const named = [names].flat();
  if (type === 'hide') return [...hidden, ...named];
  return type === 'show' ? hidden.filter((name) => !named.includes(name)) : hidden;
}

const apart = { gap: 12 };

/** A form in the classic kit. Hidden items keep their text, but are neither validated nor sent. */
export function ClassicFormTemplate({ params }: TemplateProps) {
  const [hiddenItens, setHidden] = useState<unknown[]>(() => [params.hiddenItens ?? []].flat());
  // The function must stay the same between renders. `Tabs` has an effect that depends on it, and
  // a new one would run the first tab's events again.
  const executeEvents = useCallback((events?: Item[]) => setHidden((hidden) => recordsOf(events).reduce(afterEvent, hidden)), []);
  const items = knownItems(params.items, controlTypes);
  const keys = fieldKeysOf(items);
  return (
    <Frame>
      <Events value={executeEvents}>
        <InPortions>
          {items.map((item, index) => (
            <KovFade key={keys[index]} visible={!hiddenItens.includes(item.name)} style={apart}>
              <TypedItem item={item} types={controlTypes} />
            </KovFade>
          ))}
        </InPortions>
      </Events>
    </Frame>
  );
}
