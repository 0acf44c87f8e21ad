import path from 'node:path';
import pathSupport from '@react-native/assets-registry/path-support.js';

/** Where the files of an image go in a bundle's folder, so that React Native finds them. */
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
