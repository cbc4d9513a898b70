import { useState } from 'react';

import { phrase, useTexts } from '@/core/i18n/texts';
import { TabBar } from '@/core/ui/scroll/Tabs';
import { Section } from '@/core/ui/Section';
import type { Calculation } from './records';
import { RepaymentTable } from './RepaymentTable';
import { unitNames, units, type UnitName } from './units';

/** The repayments by year, month or day, with a tab for each. */
export function Schedule({ schedules, askedIn }: { schedules: Calculation['schedulelist']; askedIn: UnitName }) {
  const t = useTexts();
  const [unit, setUnit] = useState(askedIn);
  const { several, row } = units[unit];
  const repayments = schedules?.[unit] ?? [];
  const count = unit === 'year' ? (schedules?.yearcount ?? 0) : repayments.length;
  return (
    <Section title={`(${count}) ${t(several)}${t('tar')} ${t('your_borrow_payment')}`}>
      <TabBar
        titles={unitNames.map((name) => t(units[name].several))}
        selected={unitNames.indexOf(unit)}
        onSelect={(tab) => setUnit(unitNames[tab]!)}
      />
      <RepaymentTable key={unit} repayments={repayments} numbered={phrase(t(row), t('no'))} />
    </Section>
  );
}
