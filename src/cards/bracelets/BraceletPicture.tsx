import { useQuery } from '@tanstack/react-query';
import { View } from 'react-native';
import { queryClient } from '@/core/query';
import { Illustration } from '@/design-system/components/icon/Illustration';
import { Image } from '@/design-system/components/icon/Image';
import { getCardImage } from './operations';

const SIZE = 160;

/** The picture loads on its own, so that a bracelet can be blocked even if its picture is missing. */
export function BraceletPicture({ imageCode }: { imageCode?: number }) {
  const queryFn = async () => (imageCode === undefined ? { imagemBase64: undefined } : getCardImage({ imageCode }));
  const base64 = useQuery({ queryKey: ['card image', imageCode], queryFn, staleTime: Infinity }, queryClient).data?.imagemBase64;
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
