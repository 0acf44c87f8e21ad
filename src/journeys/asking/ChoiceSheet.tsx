import { Fragment } from 'react';
import { Divider } from '@/design-system/components/line/Divider';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { openBottomSheet } from '@/design-system/components/overlay/openBottomSheet';
import type { Choice } from './choose';

export function openChoiceSheet<T>({ lead, title, text, closeLabel, options }: Choice<T>, onEnd: (chosen?: T) => void) {
  let chosen: T | undefined;
  const close = openBottomSheet({
    lead,
    title,
    paragraph: text,
    closeLabel,
    onDismiss: () => onEnd(chosen),
    children: options.map(({ label, description, iconName, value }, index) => (
      <Fragment key={label + description}>
        {index > 0 && <Divider />}
        <NavigationLine
          chevron
          label={label}
          description={description}
          prefixIconProps={iconName ? { name: iconName } : undefined}
          onPress={() => {
            chosen = value;
            close();
          }}
        />
      </Fragment>
    )),
  });
}
