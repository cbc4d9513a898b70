import { useTexts } from '@/core/i18n/texts';
import { Button } from '@/core/ui/Button';
import { confirmDeletion } from '@/core/ui/dialogs/messageDialog';
import { useSubmit, type Send } from '@/core/ui/forms/useSubmit';
import { refreshGroup } from '../changing';
import type { CommunityGroup } from '../records';
import type { MembershipStep, Step } from './steps';

type Props<Answer> = {
  step: Step;
  send: Send<Answer>;
  onSuccess?: (answer: Answer) => void;
  /** Asks anew how things stand: it may have been done without an answer, or somebody else was faster. */
  refresh?: () => unknown;
};

/** Does one thing, and asks first where it is hard to take back. */
export function StepButton<Answer>({
  step: { label, color, question },
  send,
  onSuccess = () => undefined,
  refresh,
}: Props<Answer>) {
  const t = useTexts();
  const { busy, submit } = useSubmit<Answer>({ onSuccess, onFailure: () => void refresh?.() });
  const press = async () => {
    if (!question || (await confirmDeletion(t(question), t(label)))) await submit(send);
  };
  return <Button label={t(label)} color={color} look={color && 'outlined'} busy={busy} onPress={press} />;
}

/** What the reader may do about being in this group. */
export const MembershipButtons = ({ group, steps }: { group: CommunityGroup; steps: MembershipStep[] }) =>
  steps.map((step) => (
    <StepButton
      // a list gives the place of one group to another
      key={`${group.id} ${step.label}`}
      step={step}
      send={() => step.send(group.id ?? '')}
      refresh={() => refreshGroup(group)}
    />
  ));
