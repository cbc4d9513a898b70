import { useState } from 'react';

import { showDialog } from '@/core/ui/dialogs/overlay';
import { Text } from '@/core/ui/Text';
import { Slider } from './Slider';

type Question = { title: string; value: number; min: number; max: number; onChange: (value: number) => void };

function Adjusting({ title, value, min, max, onChange }: Question) {
  const [now, setNow] = useState(value);
  const change = (next: number) => {
    setNow(next);
    onChange(next);
  };
  return (
    <>
      <Text kind="brandTitle" center>
        {title}
      </Text>
      <Text kind="heading" center>
        {now.toFixed(1)}
      </Text>
      <Slider label={title} value={now} min={min} max={max} step={0.1} onSlide={change} />
    </>
  );
}

/** Opens a slider. `onChange` runs while the finger moves, so that the user hears each value. */
export const adjust = (question: Question) => showDialog<void>(question.title, () => <Adjusting {...question} />);
