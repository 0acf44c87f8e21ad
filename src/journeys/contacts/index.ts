export { ContactPicker } from './ContactPicker';
export { nameOf } from './contacts';
