import { useEffect, useState } from 'react';
import { Animated, View } from 'react-native';
import { LinkNavigation } from '@/design-system/components/press/LinkNavigation';
import { animate } from '@/design-system/motion';
import { EditionHeader } from './EditionHeader';
import type { useBatchEdition } from './useBatchEdition';

interface Props {
  edition: ReturnType<typeof useBatchEdition>;
  /** Returns to the categories. */
  onGroup?(): void;
}

const DURATION = 250;
const SLIDE = 50;

/** The links above the messages. They are hidden while messages are being selected. */
export function ListActions({ edition, onGroup }: Props) {
  const { isEditing } = edition;
  const [away] = useState(() => new Animated.Value(0));
  useEffect(() => animate(away, isEditing ? 1 : 0, undefined, DURATION), [away, isEditing]);
  const moved = (to: [number, number]) => away.interpolate({ inputRange: [0, 1], outputRange: to });

  return (
    <View style={{ overflow: 'hidden' }}>
      {isEditing && <EditionHeader edition={edition} />}
      <Animated.View
        aria-hidden={isEditing}
        pointerEvents={isEditing ? 'none' : 'auto'}
        style={[links, isEditing && behind, { opacity: moved([1, 0]), transform: [{ translateX: moved([0, SLIDE]) }] }]}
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

const links = { flexDirection: 'row', justifyContent: 'space-between' } as const;
const behind = { position: 'absolute', left: 0, right: 0 } as const;
