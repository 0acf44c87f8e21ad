import { Dimensions as BrowserDimensions, useWindowDimensions as useBrowserWindow } from 'react-native-web';

/** In a wide window, `index.html` shows the app as a column in the middle, and the app treats this column as the whole window. */
const COLUMN_WIDTH = 480;

const inColumn = <Size extends { width: number }>(size: Size): Size =>
  size.width > COLUMN_WIDTH ? { ...size, width: COLUMN_WIDTH } : size;

export const useWindowDimensions = () => inColumn(useBrowserWindow());

export const Dimensions = {
  get: (name: 'window' | 'screen') => inColumn(BrowserDimensions.get(name)),
  addEventListener: (event: 'change', listener: (sizes: object) => void) =>
    BrowserDimensions.addEventListener(event, () =>
      listener({ window: Dimensions.get('window'), screen: Dimensions.get('screen') }),
    ),
};
