import type { Feature } from '../kit';
import { account } from './account';
import { home } from './home';
import { generalInformation } from './library';
import { notifications } from './notifications';
import { prices } from './prices';
import { profile } from './profile';
import { start } from './start';
import { terms } from './terms';

export const features: Feature[] = [start, account, terms, profile, notifications, home, generalInformation, prices];
