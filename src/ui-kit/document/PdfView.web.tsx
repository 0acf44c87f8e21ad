/*
 * Draws a Base64 PDF in the browser with pdf.js, which is only loaded when a document is opened.
 * All pages share one document proxy, and each has its own canvas. Nothing is drawn until the
 * document has been read and the container's width has been measured. Zooming changes the width of
 * the pages, which is part of their keys, so they are created anew.
 */
import type { PDFDocumentLoadingTask, PDFDocumentProxy, RenderTask } from 'pdfjs-dist';
import { createElement, useEffect, useRef, useState } from 'react';
import { View } from 'react-native';
import { inLanguage } from '@/design-system/translations/language';
import { KovActivityIndicator } from '../basics/KovActivityIndicator';
import { KovIcon } from '../basics/KovIcon';
import type { PdfViewProps } from './PdfView';

async function open(base64: string): Promise<PDFDocumentLoadingTask> {
  const [{ getDocument, GlobalWorkerOptions }, { default: worker }] = await Promise.all([
    import('pdfjs-dist/legacy/build/pdf.mjs'),
    import('pdfjs-dist/legacy/build/pdf.worker.min.mjs?url'),
  ]);
  // Has to be set before `getDocument`, which starts its worker from this address.
  GlobalWorkerOptions.workerSrc = worker;
  // `atob` returns one character per byte, so each code fits into a `Uint8Array`. Invalid Base64
  // throws here, which rejects the promise and ends in `onError`.
  return getDocument({ data: Uint8Array.from(atob(base64), (letter) => letter.charCodeAt(0)) });
}

const ZOOM = 2;
const GAP = 12;

/** Draws the pages itself, because browsers on phones can't show a PDF inside a page. */
export function PdfView({ base64, onError }: PdfViewProps) {
  const [document, setDocument] = useState<PDFDocumentProxy>();
  const [width, setWidth] = useState(0);
  const [isLarge, setIsLarge] = useState(false);

  useEffect(() => {
    const opened = open(base64);
    let isOpen = true;
    opened
      .then((task) => task.promise)
      .then(
        (read) => isOpen && setDocument(read),
        () => isOpen && onError(),
      );
    // `isOpen` goes first, because destroying an unfinished task rejects its promise, and that
    // mustn't reach `onError`. Going through `opened` also destroys a task that only comes into
    // being after the cleanup.
    return () => {
      isOpen = false;
      void opened.then((task) => task.destroy()).catch(() => {});
    };
  }, [base64]);

  // In a container of 400 pixels a page is 376 wide, or 752 when enlarged. From 924 on it stays at
  // 900, or 1800.
  const pageWidth = Math.min(width - 2 * GAP, 900) * (isLarge ? ZOOM : 1);
  const pages = document && width > 0 ? Array.from({ length: document.numPages }, (_, index) => index + 1) : [];
  return (
    <View style={{ flex: 1 }} onLayout={(event) => setWidth(event.nativeEvent.layout.width)}>
      {createElement(
        'div',
        { style: scroller, tabIndex: 0, role: 'region', 'aria-label': inLanguage('Documento', 'Document') },
        pages.map((number) => (
          <Page key={`${number} ${pageWidth}`} document={document as PDFDocumentProxy} number={number} width={pageWidth} />
        )),
      )}
      {document ? (
        <KovIcon
          name={isLarge ? 'zoom-out' : 'zoom-in'}
          accessibilityLabel={isLarge ? inLanguage('Afastar', 'Zoom out') : inLanguage('Aproximar', 'Zoom in')}
          onPress={() => setIsLarge(!isLarge)}
          style={zoomButton}
        />
      ) : (
        <KovActivityIndicator size="large" style={{ position: 'absolute', top: '45%', alignSelf: 'center' }} />
      )}
    </View>
  );
}

const scroller = { flex: '1 1 0', overflow: 'auto', display: 'flex', flexDirection: 'column', gap: GAP, padding: GAP };
const zoomButton = {
  position: 'absolute',
  right: 16,
  bottom: 16,
  padding: 12,
  borderRadius: 24,
  backgroundColor: 'white',
  boxShadow: '0 4px 16px rgba(16, 40, 47, 0.16)',
};

/** A page's assumed shape until it has been loaded. */
const A4 = 297 / 210;

interface PageProps {
  document: PDFDocumentProxy;
  number: number;
  width: number;
}

/** Pages are only drawn while they are near the visible area, because a long document would need too much memory. */
function Page({ document, number, width }: PageProps) {
  const canvas = useRef<HTMLCanvasElement>(null);
  const [isNear, setIsNear] = useState(false);
  // Reserves space before the page is loaded, for example about 532 pixels for a width of 376.
  // Otherwise the pages would lie so close together that too many would count as near.
  const [height, setHeight] = useState(width * A4);
  const [text, setText] = useState('');

  useEffect(() => {
    const observer = new IntersectionObserver(([{ isIntersecting }]) => setIsNear(isIntersecting), { rootMargin: '800px' });
    observer.observe(canvas.current as HTMLCanvasElement);
    return () => observer.disconnect();
  }, []);

  useEffect(() => {
    if (!isNear) return;
    let drawing: RenderTask | undefined;
    let isWanted = true;
    async function draw() {
      const page = await document.getPage(number);
      const whole = page.getViewport({ scale: 1 });
      // Limits the memory on very sharp screens. With a ratio of 3, a width of 376 gives a canvas
      // 752 pixels wide instead of 1128.
      const sharpness = Math.min(window.devicePixelRatio, 2);
      const viewport = page.getViewport({ scale: (width / whole.width) * sharpness });
      const { items } = await page.getTextContent();
      const drawn = canvas.current;
      // Checked after the last wait before drawing, since the page may have been scrolled away in
      // the meantime.
      if (!isWanted || !drawn) return;
      // Setting the size empties the canvas, so it has to happen before rendering.
      drawn.width = viewport.width;
      drawn.height = viewport.height;
      setHeight((width * whole.height) / whole.width);
      setText(items.map((item) => ('str' in item ? item.str : '')).join(' '));
      drawing = page.render({ canvas: drawn, viewport });
      await drawing.promise;
    }
    draw().catch(() => {}); // the page was scrolled away, or only this page is damaged
    return () => {
      isWanted = false;
      drawing?.cancel();
      // Gives back the memory for the pixels. The height and the text stay, so nothing jumps when
      // the page is drawn again.
      if (canvas.current) canvas.current.width = 0;
    };
  }, [document, number, width, isNear]);

  const style = {
    width,
    height,
    flexShrink: 0,
    margin: '0 auto',
    background: 'white',
    boxShadow: '0 1px 4px rgba(0, 0, 0, 0.12)',
  };
  return createElement('canvas', {
    ref: canvas,
    role: 'img',
    'aria-label': text || `${inLanguage('Página', 'Page')} ${number}`,
    style,
  });
}
