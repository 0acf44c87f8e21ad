import { Dimensions as BrowserDimensions, useWindowDimensions as useBrowserWindow } from 'react-native-web';

/** In a wide window the app is shown as a column in the middle, and it treats this column as the whole window. */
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

/** Makes the page itself the column. `contain` also keeps elements with a fixed position inside it. */
export function layOutColumn() {
  const style = document.createElement('style');
  style.textContent = `
    #root { position: fixed; inset: 0; display: flex }
    input { text-overflow: ellipsis }
    @media (min-width: ${COLUMN_WIDTH + 1}px) {
      html { width: ${COLUMN_WIDTH}px; height: 100%; margin: 0 auto; contain: strict; background: #dbe4e3 !important }
      * { scrollbar-width: thin; scrollbar-color: #becbca transparent }
    }`;
  document.head.append(style);
}
