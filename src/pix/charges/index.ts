// What the other features of Pix use of charges. Nothing here loads a screen.
export { ChargeDates } from './ChargeSummary';
export { QrCodeCard } from './code/QrCodeCard';
export { LatestCharges } from './list/LatestCharges';
export { chargesChanged } from './list/records';
