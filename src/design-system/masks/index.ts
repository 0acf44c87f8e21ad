export { amountMask } from './amount';
export { type Bounds, boundsError } from './bounds';
export { DateClass, DefaultMasks, isVizMask, type Mask, PRE_DEFINED_PATTERNS } from './default-masks';
export { keepCaret } from './keepCaret';
export { keyboards } from './keyboards';
export { type FieldType, type MaskCore, type MaskOptions, maskFor } from './mask';
export { patternMask } from './pattern';
export { type MaskType, useMask } from './useMask';
