import { useTexts, type TextKey } from '@/core/i18n/texts';
import { useSubmit, type Send } from '@/core/page/useSubmit';
import { Button } from '@/core/ui/Button';
import { confirmLoss } from '@/core/ui/dialogs/messageDialog';
import type { ColorName } from '@/core/ui/theme';

/** One action on a friendship, a group or a member, such as "join" or "unfriend". */
export type Step = {
  label: TextKey;
  /** Only the main action has no colour: its button is filled, the others are outlined. */
  color?: ColorName;
  /** The user must confirm this question first. */
  question?: TextKey;
};

type After<Answer> = {
  onSuccess?: (answer: Answer) => void;
  /** Called after a failure: the service may have done the step without answering, or somebody else has done it. */
  refresh?: () => unknown;
};

export function StepButton<Answer>({
  step: { label, color, question },
  send,
  onSuccess,
  refresh,
}: After<Answer> & { step: Step; send: Send<Answer> }) {
  const t = useTexts();
  const { busy, submit } = useSubmit<Answer>({ onSuccess, onFailure: () => void refresh?.() });
  const press = async () => {
    if (!question || (await confirmLoss(t(question), t(label)))) await submit(send);
  };
  return <Button label={t(label)} color={color} look={color && 'outlined'} busy={busy} onPress={press} />;
}

type Props<One, Answer> = After<Answer> & {
  steps: One[];
  /** The id of the group or person. It is part of the key, since a list reuses its rows for other items. */
  about: string;
  send: (step: One) => ReturnType<Send<Answer>>;
};

/** A button for each step that one group or person allows. */
export const StepButtons = <One extends Step, Answer>({ steps, about, send, ...after }: Props<One, Answer>) =>
  steps.map((step) => <StepButton key={`${about} ${step.label}`} step={step} send={() => send(step)} {...after} />);
