import { encoded } from '../api/path';

export type Place = { latitude: number; longitude: number; name: string };

/** The link by which the phone's own maps show a place, with its name at the pin. */
export const mapLink = ({ latitude, longitude, name }: Place) =>
  `geo:${latitude},${longitude}?q=${latitude},${longitude}(${encoded(name)})`;
