declare module 'rabbit-node' {
  export const zg2uni: (text: string) => string;
  export const uni2zg: (text: string) => string;
}

declare module '*.ttf' {
  const asset: number;
  export default asset;
}

declare module 'pdfjs-dist/legacy/build/pdf.worker.min.mjs';

declare module 'leaflet/dist/leaflet.css';
