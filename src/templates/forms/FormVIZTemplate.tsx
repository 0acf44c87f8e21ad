import { useMemo, useState } from 'react';
import type { Item, Params, TemplateProps } from '../description/configuration';
import { recordsOf } from '../description/reading';
import { Footer } from '../frame/Footer';
import { Frame } from '../frame/Frame';
import { useManipulateParams } from '../frame/gathering';
import { InPortions } from '../frame/InPortions';
import { addSuffixToDuplicatedNames } from '../frame/parameters';
import { TypedItem } from '../items/Items';
import { Choices, fieldTypes } from './fields';
import { fieldKeyOf, gather, shouldRender } from './rules';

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
  const [choices, setChoices] = useState<Params>({});
  const context = useMemo(
    () => ({ choices, choose: (name: string, value: unknown) => setChoices((others) => ({ ...others, [name]: value })) }),
    [choices],
  );
  useManipulateParams(({ values: fields, once }) => {
    const { values, secrets } = gather(items, fields);
    return { values, once: secrets ? { ...once, ...secrets } : once };
  });

  const shows = shouldRender(items, choices);
  return (
    <Choices value={context}>
      <InPortions>
        {items.map((item, index) => shows[index] && <TypedItem key={fieldKeyOf(item, index)} item={item} types={fieldTypes} />)}
      </InPortions>
    </Choices>
  );
}
