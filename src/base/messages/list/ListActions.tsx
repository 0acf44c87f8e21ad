/*
 * Switches the row above the messages between its normal links and the controls of a selection,
 * following edition.isEditing. The normal links stay mounted throughout, so that they can fade and
 * slide in both directions, whereas the selection's header exists only while it is needed.
 */
import { useEffect, useState } from 'react';
import { Animated, View } from 'react-native';
import { ChoiceMark } from '@/design-system/components/choice/ChoiceMark';
import { LinkNavigation } from '@/design-system/components/press/LinkNavigation';
import { Label } from '@/design-system/components/text/Label';
import { animate } from '@/design-system/motion';
import { PressArea } from '@/design-system/press/PressArea';
import { useBack } from '@/journeys/flow/useBack';
import type { useBatchEdition } from './useBatchEdition';

/** Shown while messages are being selected. Going back then only ends the selection. */
function EditionHeader({ edition }: { edition: ReturnType<typeof useBatchEdition> }) {
  // ListActions mounts this header only while isEditing is true, so going back is left alone at
  // other times.
  useBack(edition.leave);
  return (
    <View style={line}>
      <PressArea
        accessibilityRole="checkbox"
        accessibilityState={{ checked: edition.hasAll }}
        feedback="opacity"
        onPress={edition.toggleSelectAllMessages}
        style={all}
      >
        <ChoiceMark kind="checkbox" chosen={edition.hasAll} />
        <Label size="small">Selecionar todas</Label>
      </PressArea>
      <LinkNavigation label="Fechar" size="small" accessibilityContext="edição" onPress={edition.leave} />
    </View>
  );
}

const line = { flexDirection: 'row', justifyContent: 'space-between' } as const;
const all = { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 44, paddingHorizontal: 20 } as const;

interface Props {
  edition: ReturnType<typeof useBatchEdition>;
  /** Returns to the categories. */
  onGroup?(): void;
}

const DURATION = 250;
/**
 * How far the links move to the right while they fade out.
 */
const SLIDE = 50;

/** The links above the messages. They are hidden while messages are being selected. */
export function ListActions({ edition, onGroup }: Props) {
  const { isEditing } = edition;
  // Created once and kept in state, since a new value on each render would lose the current
  // position. 0 means that the links are in place, 1 that they are gone.
  const [away] = useState(() => new Animated.Value(0));
  useEffect(() => animate(away, isEditing ? 1 : 0, undefined, DURATION), [away, isEditing]);
  // Derives opacity and shift from the one value, so they can't drift apart: at 0.5 the links are
  // half transparent and 25 to the right.
  const moved = (to: [number, number]) => away.interpolate({ inputRange: [0, 1], outputRange: to });

  // Links that have faded out must not react, so touch, screen readers and the links themselves
  // are all switched off. The empty View takes the place of "Agrupar", because with a single child
  // space-between would put "Editar" on the left.
  return (
    <View style={{ overflow: 'hidden' }}>
      {isEditing && <EditionHeader edition={edition} />}
      <Animated.View
        aria-hidden={isEditing}
        pointerEvents={isEditing ? 'none' : 'auto'}
        style={[line, isEditing && behind, { opacity: moved([1, 0]), transform: [{ translateX: moved([0, SLIDE]) }] }]}
      >
        {onGroup ? <LinkNavigation label="Agrupar" size="small" disabled={isEditing} onPress={onGroup} /> : <View />}
        <LinkNavigation
          label="Editar"
          size="small"
          accessibilityContext="várias mensagens"
          disabled={isEditing}
          onPress={edition.begin}
        />
      </Animated.View>
    </View>
  );
}

/**
 * Takes the links out of the layout during a selection, so that EditionHeader alone sets the
 * height and they don't add a second row.
 */
const behind = { position: 'absolute', left: 0, right: 0 } as const;
