export { FormContext, useFormField } from './context';
export { createForm, type FormCore, type FormField, type FormOwner, type ScreenForm, type Values } from './core';
