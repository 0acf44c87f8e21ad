export { DeveloperSection } from './DeveloperSection';
export { bundleVersionsEntry, developerEntry } from './entries';
