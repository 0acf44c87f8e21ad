import { FeatureFlag } from '@/core/features';
import { DraxelRequest } from '@/core/request';
import { KovNativeConstants } from '@/core/shell';

const files = new DraxelRequest('estatico');

/** The absolute address of a picture whose path on the gateway the server gives. */
export const pictureOf = (path: string) => files.bakeURL(path);

/** Where the pictures lie that the server doesn't name. */
export const pictureStore = () => FeatureFlag.getFeatureValue('SUPERAPP_IMG') ?? KovNativeConstants.DRAXEL_SERVER;

export const operatorPicture = (name: string) =>
  `https://${pictureStore()}/estatico/local/recargas/imagens/${encodeURIComponent(name.toLowerCase())}-card.png?kovCache=20210917`;
