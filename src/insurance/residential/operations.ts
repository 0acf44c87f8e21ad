/*
 * Binds the shared property operations to the home insurance system.
 */
import { homeSystem } from '../kit/systems';
import { propertyOperations } from '../property/operations';

export const homeOperations = propertyOperations(homeSystem);
