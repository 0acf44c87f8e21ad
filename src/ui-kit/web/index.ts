export { KovHtmlView } from './KovHtmlView';
export { KovWebView } from './KovWebView';
