import { create } from 'zustand';

/** The tabs that were chosen last, by their place; the community opens on them until the app ends. */
export const useCommunityTabs = create(() => ({ bottomTab: 0, feedTab: 0 }));
