import { useLayoutEffect, useState } from 'react';
import { create, type ReactTestRenderer } from 'react-test-renderer';

import { Button } from './Button';
import { Touchable } from './Touchable';

const pause = () => new Promise((resolve) => jest.requireActual('node:timers').setTimeout(resolve, 50));

// without `act`, which runs the effects of each render at once: on a busy phone, they may come only after the press
test('a press finds what was typed just before, also while the effects of an earlier render are still due', async () => {
  Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: false });
  const sent: string[] = [];
  let phone: ReactTestRenderer;
  let load: (balance: string) => void;
  function Form() {
    const [typed, setTyped] = useState('1');
    const [balance, setBalance] = useState('');
    useLayoutEffect(() => {
      load = setBalance;
      if (balance)
        queueMicrotask(() => {
          setTyped('12');
          (phone.root.findByType(Touchable).props as { onPress: () => void }).onPress();
        });
    }, [balance]);
    return <Button label="Pay" onPress={() => void sent.push(typed)} />;
  }
  phone = create(<Form />);
  await pause();
  load!('100');
  await pause();
  expect(sent).toEqual(['12']);
});
