export { inReais, writeReais } from '@/core/text';
