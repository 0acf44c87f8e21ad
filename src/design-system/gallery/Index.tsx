/*
 * Draws the side list of the gallery: buttons for themes and widths at the top, then the pages
 * under the titles of their groups. It keeps no state of its own. A theme goes straight to
 * `changeTheme`, a width goes back to the parent through `onWidth`, and a page is chosen by
 * setting the window's hash, which the parent listens to.
 */
import { ScrollView, View } from 'react-native';
import { Caption } from '../components/text/Caption';
import { Title } from '../components/text/Title';
import { PressArea } from '../press/PressArea';
import { changeTheme } from '../theme';
import { pages } from './pages';

/**
 * These names are passed to `changeTheme` as they are. `shoot.mjs` has its own copy of the list
 * for `--theme all`, so a new theme has to be added there too.
 */
const themes = ['vedadu_branco', 'velmar', 'private'];
/**
 * Widths of the phone frame in pixels. 390 is also the width that `Gallery` starts with, so that
 * button is highlighted at first.
 */
const widths = [320, 390, 430];

interface Props {
  /**
   * The name from the hash. It is empty if there is no hash, and then no page is highlighted,
   * although the first one is shown.
   */
  current: string;
  width: number;
  onWidth(width: number): void;
}

/** The list of pages, and a preview in every theme and several phone widths. */
export function Index({ current, width, onWidth }: Props) {
  // A group's title is drawn where the group differs from that of the page before, which works
  // because `pages` is sorted by group. For the first page `pages[-1]` is undefined, so it gets a
  // title as well. The key includes the group, since two groups may have a page of the same name.
  return (
    <ScrollView style={{ flexGrow: 0, width: 260, backgroundColor: '#FFFFFF' }} contentContainerStyle={{ padding: 16, gap: 4 }}>
      <View style={{ flexDirection: 'row', flexWrap: 'wrap', gap: 8, marginBottom: 12 }}>
        {themes.map((theme) => (
          <Choice key={theme} label={theme} onPress={() => changeTheme(theme)} />
        ))}
        {widths.map((each) => (
          <Choice key={each} label={String(each)} isOn={each === width} onPress={() => onWidth(each)} />
        ))}
      </View>
      {pages.map(({ name, group }, index) => (
        <View key={`${group}/${name}`}>
          {group !== pages[index - 1]?.group && (
            <Title size="small" style={{ marginVertical: 12 }}>
              {group}
            </Title>
          )}
          <Choice label={name} isOn={name === current} onPress={() => window.location.assign(`#${name}`)} />
        </View>
      ))}
    </ScrollView>
  );
}

/**
 * Without `isOn` there is no highlight. The theme buttons leave it out, because this list doesn't
 * know the current theme.
 */
function Choice({ label, isOn, onPress }: { label: string; isOn?: boolean; onPress(): void }) {
  return (
    <PressArea onPress={onPress} style={{ padding: 6, borderRadius: 8, backgroundColor: isOn ? '#E2F0F0' : undefined }}>
      <Caption>{label}</Caption>
    </PressArea>
  );
}
