import { create } from 'zustand';

/** The indexes of the tabs that were chosen last. Until the app ends, the community opens on them. */
export const useCommunityTabs = create(() => ({ bottomTab: 0, feedTab: 0 }));
