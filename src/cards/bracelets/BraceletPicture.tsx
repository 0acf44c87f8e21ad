import { View } from 'react-native';
import { useAnswer } from '@/core/query';
import { Illustration } from '@/design-system/components/icon/Illustration';
import { Image } from '@/design-system/components/icon/Image';
import { getCardImage } from './operations';

const SIZE = 160;

/** The picture loads on its own, so that a bracelet can be blocked even if its picture is missing. */
export function BraceletPicture({ imageCode }: { imageCode?: number }) {
  const base64 = useAnswer(getCardImage, imageCode === undefined ? null : { imageCode }).data?.imagemBase64;
  return (
    <View style={place}>
      {base64 ? (
        <Image source={{ base64 }} width={SIZE} height={SIZE} resizeMode="contain" />
      ) : (
        <Illustration illustration="bracelets_02" />
      )}
    </View>
  );
}

const place = { alignItems: 'center' } as const;
