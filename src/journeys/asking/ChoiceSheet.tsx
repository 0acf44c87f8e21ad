/*
 * Fills a sheet with one line per option. Pressing a line answers with that option's value, which
 * closes the sheet and settles the promise from `inSheet`.
 */
import { Fragment } from 'react';
import { Divider } from '@/design-system/components/line/Divider';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import type { Choice } from './choose';
import { inSheet } from './inSheet';

/**
 * Label and description together form the key, so no two options may share both.
 */
export const openChoiceSheet = <T,>({ lead, title, text, closeLabel, options }: Choice<T>) =>
  inSheet<T>({ lead, title, paragraph: text, closeLabel }, (answer) =>
    options.map(({ label, description, iconName, value }, index) => (
      <Fragment key={label + description}>
        {index > 0 && <Divider />}
        <NavigationLine
          label={label}
          description={description}
          prefixIconProps={iconName ? { name: iconName } : undefined}
          onPress={() => answer(value)}
        />
      </Fragment>
    )),
  );
