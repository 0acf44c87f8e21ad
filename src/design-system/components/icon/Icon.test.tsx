/*
 * Checks the colour an icon ends up with inside a line, a button and a disabled button, and the
 * replacement of names that have no drawing. Both read the rendered markup, so the glyphs have to
 * be loaded first.
 */
import { render, screen } from '@testing-library/react';
import { beforeAll, expect, it } from 'vitest';
import { bankIcon } from '../../icons/bankIcon';
import { loadGlyphs } from '../../icons/useGlyph';
import { defaultTokens } from '../../theme';
import { NavigationLine } from '../line/NavigationLine';
import { IconButton } from '../press/IconButton';
import { Icon, type IconPropsType } from './Icon';

const { ColorIconCritical, ColorIconDisabled, ColorIconHighlight, ColorIconSoft } = defaultTokens;

// Until its glyph is loaded, an icon draws neither the glyph nor the text for an unknown name.
beforeAll(() => loadGlyphs());

// The last three columns are the expected colours in the order of rendering: line, button,
// disabled button.
it.each<[string, Partial<IconPropsType>, string, string, string]>([
  ['its own colour', {}, ColorIconHighlight, ColorIconSoft, ColorIconDisabled],
  ['the colour of its status', { status: 'critical' }, ColorIconCritical, ColorIconCritical, ColorIconDisabled],
  ["its brand's colour", { presetColor: true }, '#36b3A9', '#36b3A9', ColorIconDisabled],
])('an icon has %s in lines and buttons, but a disabled button is grey', (_, look, ...colours) => {
  const iconProps = { name: 'fin-pix', ...look, testID: 'icon' };
  render(
    <>
      <NavigationLine label="Pix" prefixIconProps={iconProps} />
      <IconButton iconProps={iconProps} onPress={() => {}} />
      <IconButton iconProps={iconProps} disabled onPress={() => {}} />
    </>,
  );
  expect(screen.getAllByTestId('icon').map((icon) => icon.querySelector('svg')?.style.color)).toEqual(colours);
});

it("an icon that the bank has and we don't is replaced by another one", () => {
  // Returns the markup of one icon and removes it again, so that drawings can be compared as
  // strings.
  const drawn = (name: string) => {
    const { container, unmount } = render(<Icon name={name} />);
    const { innerHTML } = container;
    unmount();
    return innerHTML;
  };
  const [gift, heart] = ['rewards-gift', 'ui-fave'].map(drawn);
  expect(drawn('fin-pet-hotel')).toContain('VIZ Icon not found');
  // An unknown name and a missing one both become the gift, while a known name keeps its own
  // drawing.
  expect(['fin-pet-hotel', undefined, 'ui-fave'].map((sent) => drawn(bankIcon(sent, 'rewards-gift')))).toEqual([
    gift,
    gift,
    heart,
  ]);
});
