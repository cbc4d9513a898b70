/** All that is drawn with the library for vectors. It is reached through this file alone: what two parts of the code share is loaded at start. */
export { default as PieDrawing } from './PieDrawing';
export { default as QrCodeDrawing } from './QrCodeDrawing';
