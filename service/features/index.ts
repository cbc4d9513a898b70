import type { Feature } from '../kit';
import { notifications } from './notifications';
import { profile } from './profile';
import { start } from './start';

export const features: Feature[] = [start, profile, notifications];
