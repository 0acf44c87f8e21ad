export { KovWebView } from './KovWebView';
