import type { Feature } from '../kit';
import { home } from './home';
import { generalInformation } from './library';
import { notifications } from './notifications';
import { prices } from './prices';
import { profile } from './profile';
import { start } from './start';

export const features: Feature[] = [start, profile, notifications, home, generalInformation, prices];
