import path from 'node:path';
import pathSupport from '@react-native/assets-registry/path-support.js';

/** The places in a bundle's folder where React Native expects the files of an image. */
export function imageFiles(platform, image) {
  return image.files.map((file, at) => {
    const scale = image.scales[at];
    if (platform === 'android') {
      const folder = pathSupport.getAndroidResourceFolderName(image, scale);
      return [file, `${folder}/${pathSupport.getAndroidResourceIdentifier(image)}.${image.type}`];
    }
    const size = scale === 1 ? '' : `@${scale}x`;
    return [file, path.join(image.httpServerLocation.slice(1).replaceAll('../', '_'), `${image.name}${size}.${image.type}`)];
  });
}
