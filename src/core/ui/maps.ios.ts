import { encoded } from '../api/path';
import type { Place } from './maps';

export type { Place } from './maps';

export const mapLink = ({ latitude, longitude, name }: Place) =>
  `maps:?ll=${latitude},${longitude}&q=${encoded(name) || `${latitude},${longitude}`}`;
