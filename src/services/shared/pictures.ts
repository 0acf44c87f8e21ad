import { FeatureFlag } from '@/core/features';
import { DraxelRequest } from '@/core/request';
import { KovNativeConstants } from '@/core/shell';

const files = new DraxelRequest('estatico');

/** The full address of a picture, for a path from the server. */
export const pictureOf = (path?: string) => path && files.bakeURL(path);

/** The server for pictures whose address isn't sent. */
export const pictureStore = () => FeatureFlag.getFeatureValue('SUPERAPP_IMG') ?? KovNativeConstants.DRAXEL_SERVER;

export const operatorPicture = (name: string) =>
  `https://${pictureStore()}/estatico/local/recargas/imagens/${encodeURIComponent(name.toLowerCase())}-card.png?kovCache=20210917`;
