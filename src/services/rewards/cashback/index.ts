export { cashbackSection } from './section';
