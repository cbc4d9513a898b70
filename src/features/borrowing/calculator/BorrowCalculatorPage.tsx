import { useEffect, useEffectEvent, useState } from 'react';
import { Keyboard } from 'react-native';

import { useTexts } from '@/core/i18n/texts';
import { Page } from '@/core/page/Page';
import { useSubmit } from '@/core/page/useSubmit';
import { Button } from '@/core/ui/Button';
import { AmountField } from '@/core/ui/forms/AmountField';
import { RadioField } from '@/core/ui/forms/RadioField';
import { useFields } from '@/core/ui/forms/useFields';
import { calculate, faultIn, openingLoan, type Costs } from './calculation';
import { LoanCosts } from './LoanCosts';
import { unitNames, units } from './units';

type Props = {
  amount?: string;
  /** In days. */
  period?: string;
};

/** What a loan costs, before anybody asks for it. */
export default function BorrowCalculatorPage({ amount = '', period = '' }: Props) {
  const t = useTexts();
  const form = useFields(openingLoan(amount, period));
  const fault = faultIn(form.values);
  const [costs, setCosts] = useState<Costs>();
  const { busy, submit } = useSubmit({ onSuccess: setCosts });
  const send = () => submit(() => calculate(form.values));
  const begin = useEffectEvent(() => {
    if (!fault) void send();
  });
  useEffect(() => begin(), []);

  const press = () => {
    Keyboard.dismiss();
    if (fault) form.showErrors(Object.fromEntries([[fault.field, [t(fault.says)]]]));
    else void send();
  };

  return (
    <Page title={t('borrow_calculator')}>
      <AmountField label={`${t('borrow_amount')} (${t('kyat')})`} {...form.field('amount')} />
      <AmountField label={`${t('interest_rate')} (%)`} {...form.field('rate')} />
      <RadioField
        label={t('borrow_type')}
        options={unitNames.map((unit) => ({ value: unit, label: t(units[unit].one) }))}
        {...form.choice('unit')}
      />
      <AmountField label={t('borrow_period')} {...form.field('period')} />
      <Button label={t('calculate')} busy={busy} onPress={press} />
      {costs && <LoanCosts key={Object.values(costs.loan).join()} {...costs} />}
    </Page>
  );
}
