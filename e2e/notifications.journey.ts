import { words } from '../service/kit';
import { move } from '../service/money';
import { journey } from './journey';

journey(
  'a wallet is told of money that came in, reads on to the movement, and gets back step by step',
  { as: ['customer', 'wallet'] },
  async ({ press, see, miss, goBack, service, user }) => {
    const friend = service.people.all[1]!;
    await see('Payment service');
    move(service.people, {
      kind: words('Transfer', 'ငွေလွှဲ'),
      from: [friend, 'deposit'],
      to: [user, 'deposit'],
      amount: 7500,
    });
    await press('Payment service');
    await see('1,257,500 kyat');
    await see('3');
    await press('Notifications');
    const told = `7,500 kyat came into your deposit from ${friend.name}.`;
    await press(told);
    await press('CONTINUE');
    await see('Deposit transaction details');
    await see('7,500 kyat');

    await goBack();
    await see('CONTINUE');
    await goBack();
    await miss('CONTINUE');
    await see(told);
    await goBack();
    await see('1,257,500 kyat');
    await see('2');
    await goBack();
    await see('Door to door');
  },
);
