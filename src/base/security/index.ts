export { FacetecFlags } from './FacetecFlags';
