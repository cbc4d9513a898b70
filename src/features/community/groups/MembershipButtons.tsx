import { refreshGroup } from '../changing';
import type { CommunityGroup } from '../records';
import { StepButtons } from '../StepButtons';
import { groups } from '../store';
import type { MembershipStep } from './steps';

/** The buttons to join and leave a group, and to answer an invitation. */
export const MembershipButtons = ({ group, steps }: { group: CommunityGroup; steps: MembershipStep[] }) => (
  <StepButtons
    steps={steps}
    about={groups.id(group)}
    send={(step) => step.send(groups.id(group))}
    refresh={() => refreshGroup(groups.id(group))}
  />
);
