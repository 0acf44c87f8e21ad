export { TextReader as default } from '@/credit';
