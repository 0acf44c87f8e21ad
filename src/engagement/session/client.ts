export const loadClient = () => import('./line');
