import { NavigationRouteContext } from '@react-navigation/native';
import { useContext } from 'react';

import type { PageKey } from './navigation';

/** The page that a component stands on: for what closes or replaces that page and no other. Nothing in a dialog has one. */
export const usePageKey = (): PageKey => useContext(NavigationRouteContext)?.key ?? '';
