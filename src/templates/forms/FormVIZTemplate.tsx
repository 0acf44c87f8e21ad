/*
 * Draws the items of a form, shows some of them depending on choices made in others, and gathers
 * the values for sending. Names are made unique first, because the starting choices, keys,
 * visibility and gathering all work on the resulting items. The fields receive the current choices
 * and the function that changes them through the `Choices` context.
 */
import { useMemo, useState } from 'react';
import { KovFade } from '@/ui-kit/basics/KovFade';
import type { Item, TemplateProps } from '../description/configuration';
import { recordsOf } from '../description/reading';
import { Footer } from '../frame/Footer';
import { Frame } from '../frame/Frame';
import { useManipulateParams } from '../frame/gathering';
import { InPortions } from '../frame/InPortions';
import { addSuffixToDuplicatedNames } from '../frame/parameters';
import { TypedItem } from '../items/Items';
import { Choices, fieldTypes } from './fields';
import { fieldKeysOf, gather, shouldRender, startsOf } from './rules';
import { useChoices } from './useChoices';

/** A form in the newer kit. With `embeddedUse` only the fields are drawn, for use inside another template. */
export function FormVIZTemplate({ params: { items, embeddedUse, internalFooterVIZ } }: TemplateProps) {
  if (embeddedUse === true) return <Fields given={items} />;
  return (
    <Frame>
      <Fields given={items} />
      {internalFooterVIZ ? <Footer params={internalFooterVIZ} /> : null}
    </Frame>
  );
}

function Fields({ given }: { given?: Item[] }) {
  const items = useMemo(() => addSuffixToDuplicatedNames(recordsOf(given)), [given]);
  const { choices, choose } = useChoices(useMemo(() => startsOf(items), [items]));
  // Without the memo, each render would make a new object and redraw everything that reads the
  // context.
  const context = useMemo(() => ({ choices, choose }), [choices, choose]);
  const keys = useMemo(() => fieldKeysOf(items), [items]);
  // `gather` separates secrets from ordinary values. Secrets are added to `once` instead of
  // `values`, and replace entries of the same name there.
  useManipulateParams(({ values: fields, once }) => {
    const { values, secrets } = gather(items, fields);
    return { values, once: secrets ? { ...once, ...secrets } : once };
  });

  const shows = shouldRender(items, choices);
  return (
    <Choices value={context}>
      <InPortions>
        {items.map((item, index) =>
          item.visibleWhen ? (
            <Conditional key={keys[index]} item={item} isShown={shows[index]} />
          ) : (
            <TypedItem key={keys[index]} item={item} types={fieldTypes} />
          ),
        )}
      </InPortions>
    </Choices>
  );
}

/** Once it has been shown, it's only hidden, so that it keeps what the customer has typed. It isn't validated or sent then. */
function Conditional({ item, isShown }: { item: Item; isShown: boolean }) {
  const [wasShown, setWasShown] = useState(isShown);
  // Setting state while rendering makes React repeat this component at once, and the condition
  // stops it from looping. An item going from hidden to shown and back is first absent, then
  // drawn, then kept but invisible.
  if (isShown && !wasShown) setWasShown(true);
  return (
    (isShown || wasShown) && (
      <KovFade visible={isShown}>
        <TypedItem item={item} types={fieldTypes} />
      </KovFade>
    )
  );
}
