/*
 * Shows one search, spoken or typed, and turns its result into menu entries. useAssistant holds
 * the state of the search, while this component keeps the typed text and draws what the hook
 * reports. A single match opens at once through openFound; the entries of a group appear as a list
 * and go through the same function when pressed. Either way onFound runs before the navigation.
 */
import { useState } from 'react';
import { View } from 'react-native';
import type { Navigation } from '@/core/navigation';
import { useLiveRegion } from '@/design-system/accessibility';
import { Loader } from '@/design-system/components/feedback/Loader';
import { SearchField } from '@/design-system/components/field/SearchField';
import { Icon } from '@/design-system/components/icon/Icon';
import { Button } from '@/design-system/components/press/Button';
import { Paragraph } from '@/design-system/components/text/Paragraph';
import { Title } from '@/design-system/components/text/Title';
import { PressArea } from '@/design-system/press/PressArea';
import { createStyles, useStyles } from '@/design-system/theme';
import { type Entry, EntryList, openEntry } from '@/journeys/entries';
import type { MenuItem } from '../tree/MenuItem';
import { menuEntries } from '../tree/menuEntries';
import { useAssistant } from './useAssistant';

interface Props {
  navigation: Navigation;
  /** Called before the matching entry opens. */
  onFound?(): void;
}

/** Finds a menu entry by a spoken or typed sentence, and opens its screen with the details already filled in. */
export function VoiceAssistant({ navigation, onFound }: Props) {
  const styles = useStyles(VoiceAssistantStyles);
  // The text is kept here and not in the field, because the loader replaces the whole view during
  // a search. After a failed try the customer finds the sentence again and can correct it.
  const [text, setText] = useState('');
  const entriesOf = (items: MenuItem[]) => menuEntries(items, navigation, 'Menu Search');
  function openFound(entry: Entry) {
    onFound?.(); // the sheet must not cover the screen that opens
    openEntry(entry, navigation);
  }
  // The hook calls back only with an item that has an action, so the list made from this one item
  // is read at its first element.
  const assistant = useAssistant((item) => openFound(entriesOf([item])[0]));
  const { loading, listening, showRecognitionButton, numberOfTries, subtitle, description, options, find, hear } = assistant;
  // The new target goes through openFound, so that onFound runs here too. The closure passes on
  // the unwrapped entry, which still has its own destination as target; the wrapped one would only
  // carry this function.
  const entries = entriesOf(options).map((entry) => ({ ...entry, target: () => openFound(entry) }));

  // While it is listening, it would hear the screen reader.
  const answer = useLiveRegion(loading || listening ? undefined : `${subtitle}\n${description}`);

  // This return has to stay below the hooks, useLiveRegion included, since React needs them in the
  // same order on each render.
  if (loading) return <Loader message="Procurando o que você pediu" />;
  return (
    <View style={styles.assistant}>
      <View {...answer} style={styles.texts}>
        <Title size="small" style={styles.centred}>
          {listening ? 'Estou ouvindo' : subtitle}
        </Title>
        <Paragraph size="small" soft style={styles.centred}>
          {description}
        </Paragraph>
      </View>
      {entries.length > 0 && (
        <View style={styles.field}>
          <EntryList entries={entries} navigation={navigation} />
        </View>
      )}
      {showRecognitionButton && (
        <PressArea
          accessibilityLabel={listening ? 'Ouvindo' : 'Falar'}
          disabled={listening}
          feedback="opacity"
          onPress={hear}
          style={[styles.microphone, listening && styles.listening]}
        >
          <Icon name="microphone" size="large" color={listening ? styles.onSoft : styles.onMicrophone} />
        </PressArea>
      )}
      <SearchField
        placeholder="Ou escreva aqui"
        value={text}
        onChangeText={setText}
        onSubmitEditing={() => text.trim() !== '' && void find(text)}
        style={styles.field}
      />
      {text.trim() !== '' && <Button label="Procurar" onPress={() => find(text)} style={styles.field} />}
      {numberOfTries > 1 && (
        <Button
          label="Falar com uma pessoa"
          kind="transparent"
          onPress={() => {
            // Nothing was found here, but a surrounding sheet has to close all the same before the
            // other screen opens.
            onFound?.();
            navigation.navigate('CustomerServiceListScreen');
          }}
          style={styles.field}
        />
      )}
    </View>
  );
}

/**
 * The radius of 42 is half of the 84 by 84 button, which makes it a circle. onMicrophone and
 * onSoft are plain colours for the icon, not style objects.
 */
const VoiceAssistantStyles = createStyles((tokens) => ({
  assistant: { alignItems: 'center', gap: tokens.SizeSpaceRegular },
  texts: { gap: tokens.SizeSpaceSmall },
  centred: { textAlign: 'center' },
  microphone: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 84,
    height: 84,
    marginVertical: tokens.SizeSpaceSmall,
    borderRadius: 42,
    backgroundColor: tokens.ColorButtonPrimaryDefault,
  },
  listening: { backgroundColor: tokens.ColorBackgroundHighlightSoft },
  onMicrophone: tokens.ColorIconOnHighlight,
  onSoft: tokens.ColorIconHighlight,
  field: { alignSelf: 'stretch' },
}));
