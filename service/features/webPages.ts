/*
 * Builds the web pages that open inside the app and reports back to it with short messages such as
 * `success`, `fail` or `success_` and an id. One table maps address patterns to a title, buttons,
 * content and, for some pages, a function that takes the sent form; the loop at the end registers
 * each entry with `site`. The language is known only with the request, so content is written as
 * functions of `asked`. Forms for paying in or handing over cash go through `move`, as the app's
 * own transfers do.
 */
import { takes, type Feature } from '../kit';
import { kinds, move, type Fund } from '../money';
import type { People, Person } from '../people';
import { escaped, rows, webPage } from '../site';
import { slugOf } from './holders';
import { orderFiles, type OrderFile } from './orderFiles';
import { askForFuel, printedCode, requisitionOf } from './requisitions';

type Asked = Record<string, string>;
/** English, Myanmar, Chinese. */
type Said = [string, string, string];

/**
 * A `lang` that begins with `mm` gives Myanmar and exactly `zh` gives Chinese. Anything else, a
 * missing `lang` included, gives English, so pages without that key still have a text.
 */
const say = ([english, myanmar, chinese]: Said, { lang = 'en' }: Asked) =>
  lang.startsWith('mm') ? myanmar : lang === 'zh' ? chinese : english;

type SitePage = {
  title: Said;
  /** The buttons, each with the message that it sends to the app. "{origin}" stands for the address of this service. */
  sends?: [Said, string][] | ((asked: Asked, people: People) => [Said, string][]);
  content?: (asked: Asked, people: People) => string;
  /** Stores the sent form, and returns the message for the app, such as "success". */
  take?: (people: People, asked: Asked, sent: Asked) => string;
};

const fields = (labels: Said[]) => (asked: Asked) =>
  labels
    .map((label) => {
      // `includes` compares by identity: the shared `amount` and `liters` arrays get a number
      // input, while a new array with the same words would get a text input. Both are declared
      // further down, which works because this code runs when a page is shown.
      const type = [amount, liters].includes(label) ? 'type="number" min="1"' : '';
      // The English label is the name of the field in whatever language the page is shown, which
      // lets `paying` find the amount under one name. Rewording an English label therefore renames
      // the field in the sent form.
      return `<label>${say(label, asked)}<input name="${label[0]}" ${type} required></label>`;
    })
    .join('');
/** A form that the browser sends to the page's own address. */
const form =
  (labels: Said[], send = submit[0]) =>
  (asked: Asked) =>
    `<form method="post">${fields(labels)(asked)}<button>${say(send, asked)}</button></form>`;
const reading = (paragraphs: Said[]) => (asked: Asked) =>
  paragraphs.map((paragraph) => `<p>${say(paragraph, asked)}</p>`).join('');

const chart = (values: number[]) => () => {
  // The margin of 10 keeps the line off the edges and also keeps `high - low` above zero when the
  // values are all equal.
  const [low, high] = [Math.min(...values) - 10, Math.max(...values) + 10];
  // Spreads the values over a width of 320 and turns them upside down, as y grows downwards in
  // SVG. With values from 2350 to 2430 the bounds are 2340 and 2440, so 2350 lands at y 145 and
  // 2430 at y 25. At least two values are needed, since one alone would divide zero by zero.
  const points = values.map(
    (value, index) => `${(index / (values.length - 1)) * 320},${160 - ((value - low) / (high - low)) * 150}`,
  );
  // The rows below the line show the true lowest and highest value, without the margin.
  return `<div class="card"><svg viewBox="0 0 320 165" width="100%"><polyline points="${points.join(' ')}" fill="none" stroke="#009688" stroke-width="3" stroke-linejoin="round"/></svg></div>
    ${rows({ Low: `${Math.min(...values)}`, High: `${Math.max(...values)}`, Last: `${values.at(-1)}` })}`;
};

const close: [Said, string] = [['Close', 'ပိတ်မည်', '关闭'], 'success'];
/**
 * Its label is the default button of `form`, read at the moment `form` is called. Pages that call
 * `form` while the module loads must therefore stand below this line.
 */
const submit: [Said, string] = [['Submit', 'တင်သွင်းမည်', '提交'], 'success'];
const cancel: [Said, string] = [['Cancel', 'မလုပ်တော့ပါ', '取消'], 'fail'];
const amount: Said = ['Amount (kyat)', 'ငွေပမာဏ (ကျပ်)', '金额 (缅元)'];
const liters: Said = ['Liters', 'လီတာ', '升'];

const selling: SitePage = {
  title: ['Sell in the supermarket', 'စူပါမားကတ်တွင် ရောင်းချရန်', '在超市销售'],
  sends: [submit, cancel],
  content: fields([
    ['What do you sell?', 'ဘာရောင်းချပါသလဲ။', '您销售什么？'],
    ['Phone', 'ဖုန်း', '电话'],
  ]),
};
const productsOf = ({ lines }: OrderFile, language = 'en') =>
  lines.map(({ product }) => product.text({ language, origin: '' })).join(', ');

/**
 * The form brings its own submit button, so `sends` offers just the way out. The app learns the
 * result from what `take` returns.
 */
const newRequisition: SitePage = {
  title: ['Ask for a delivery order', 'DO တောင်းခံရန်', '申请提货单'],
  sends: [cancel],
  content: form([liters, ['Truck number', 'ယာဉ်နံပါတ်', '车牌号']]),
  take: askForFuel,
};
const requisition: SitePage = {
  title: ['Delivery order requisition', 'DO တောင်းခံလွှာ', '提货单申请'],
  sends: [close],
  // Serves several addresses that share `:number`. Some of them carry no `lang`, hence the
  // default.
  content: ({ number = '', lang = 'en', origin = '' }, people) => {
    const found = requisitionOf(people, number);
    // An unknown number is no error: the page still appears, with its title and the Close button
    // but without content.
    if (!found) return '';
    // `liters` here is the quantity of the requisition and hides the label of the same name.
    // `file` may be missing; the rows on the order and the printed code are then left out.
    const { file, liters, truck, status } = found;
    return `${rows({
      Number: number,
      ...(file && { Order: file.number, Product: productsOf(file, lang) }),
      Liters: liters,
      Truck: truck,
      Status: status.text({ language: lang, origin }),
    })}${file ? `<img src="/codes/${encodeURIComponent(printedCode(file))}" alt="QR" width="60%">` : ''}`;
  },
};
const customerOf = (people: People, { uuid }: Asked) => people.all.find((person) => person.uuid === uuid);
/**
 * The slug is worked out from each person by `slugOf` during the search, so a change in that
 * function changes which addresses find an agent.
 */
const agentOf = (people: People, { slug }: Asked) => people.all.find((person) => slugOf(person) === slug);

/** Moves the amount that was typed into a form. Returns the id of the movement. */
type Pay = (people: People, asked: Asked, amount: number) => number | undefined;
const payIn =
  (ownerOf: typeof customerOf, fund: Fund): Pay =>
  (people, asked, paid) => {
    const owner = ownerOf(people, asked);
    // Without an owner nothing moves, and the `undefined` passes through to `paying`, which
    // answers `fail`.
    return owner && move(people, { kind: kinds.cashIn, from: 'bank', to: [owner, fund], amount: paid });
  };
const handOver: Pay = (people, asked, paid) => {
  const agent = agentOf(people, asked);
  // Cash can be handed over up to what the `cashbook` holds: with 50,000 in it, 50,000 passes and
  // 50,001 gives `undefined`, before anything has moved.
  if (!agent || agent.cashbook < paid) return undefined;
  return move(people, { kind: kinds.handOver, from: [agent, 'cashbook'], to: 'shop', amount: paid });
};
/**
 * Turns a `Pay` into the `take` of a page. `tell` writes the message for success, so the same
 * payment can report its id on one page and leave it out on another.
 */
const paying =
  (pay: Pay, tell: (id: number) => string): SitePage['take'] =>
  (people, asked, sent) => {
    const id = pay(people, asked, Number(sent[amount[0]]));
    // Compared with `undefined` and not tested for truth, so that an id of 0 would still count as
    // a success.
    return id === undefined ? 'fail' : tell(id);
  };
const deposit = (pay: Pay): SitePage => ({
  title: ['Pay in by bank', 'ဘဏ်မှ ငွေသွင်းရန်', '银行存款'],
  content: form([amount], ['Pay in', 'ငွေသွင်းမည်', '存入']),
  sends: [cancel],
  // after this message the app opens the transaction
  take: paying(pay, (id) => `success_${id}`),
});
const payslip = (pay: Pay): SitePage => ({
  title: ['Send a pay slip', 'ငွေလွှဲပြေစာ ပေးပို့ရန်', '上传付款凭证'],
  content: form([amount, ['Name on the pay slip', 'ပြေစာပါ အမည်', '付款人姓名']]),
  sends: [cancel],
  take: paying(pay, () => 'success'),
});
/**
 * Takes the first three demands in the order that `orderFiles` gives. Rows and buttons of the
 * demand page both come from here, so they name the same files; a limit set in just one of them
 * would break that.
 */
const demandsOf = (people: People, asked: Asked) =>
  orderFiles(people)
    .filter(({ kind, owner }) => kind === 'demand' && owner === customerOf(people, asked))
    .slice(0, 3);

/** The pages by their addresses, with the query keys that the app must send. */
const pages: Record<string, SitePage> = {
  'blog/fuel_quality': {
    title: ['Fuel quality', 'ဆီအရည်အသွေး', '油品质量'],
    content:
      () => `<div class="card"><a href="/webview/blog/fuel_quality/detail/octane">What octane means for your engine</a></div>
      <div class="card"><a href="/webview/blog/fuel_quality/detail/water">How to tell water in diesel</a></div>`,
  },
  'blog/fuel_quality/detail/:article': {
    title: ['From our laboratory', 'ကျွန်ုပ်တို့၏ ဓာတ်ခွဲခန်းမှ', '来自我们的实验室'],
    // `article` comes out of the address, so it passes through `escaped` before it joins the
    // markup.
    content: ({ article = '' }) =>
      `<p>All about ${escaped(article)}: each delivery is tested before it reaches the station, and the result is kept for a year.</p>`,
  },
  'benefit-fine?lang&theme': {
    title: ['Benefits and fines', 'ခံစားခွင့်နှင့် ဒဏ်ကြေးများ', '权益与罚款'],
    sends: [close],
    content: reading([
      [
        'Orders paid within three days earn points.',
        'သုံးရက်အတွင်း ငွေပေးချေပါက ပွိုင့်များ ရရှိပါမည်။',
        '三天内付款的订单可获积分。',
      ],
      [
        'Late payments cost 0.1 percent a day.',
        'နောက်ကျပါက တစ်ရက်လျှင် 0.1 ရာခိုင်နှုန်း ပေးဆောင်ရပါမည်။',
        '逾期付款每天收取 0.1%。',
      ],
    ]),
  },
  'privacy-policy?theme': {
    title: ['Privacy policy', 'ကိုယ်ရေးအချက်အလက် မူဝါဒ', '隐私政策'],
    sends: [close],
    content: reading([['We keep what an order needs, and show it to nobody else.', '', '']]),
  },
  'terms-conditions?type&theme': {
    title: ['Terms and conditions', 'စည်းကမ်းချက်များ', '条款与条件'],
    sends: [close],
    // The text from the address is shown only if it consists of digits: `3` gives "customers of
    // kind 3", while `abc` or a missing type gives "everybody".
    content: ({ type = '' }) =>
      `<p>These terms hold for ${/^\d+$/.test(type) ? `customers of kind ${type}` : 'everybody'}. Prices are those of the day on which an order is confirmed.</p>`,
  },
  'market-price/chart?theme': {
    title: ['Diesel, this month', 'ဒီဇယ်၊ ယခုလ', '柴油，本月'],
    sends: [close],
    content: chart([2350, 2365, 2360, 2390, 2410, 2405, 2430, 2425]),
  },
  'mops?lang&theme': {
    title: ['Hourly price in Singapore', 'စင်ကာပူ နာရီအလိုက်ဈေး', '新加坡每小时价格'],
    sends: [close],
    content: chart([88, 89, 91, 90, 92, 95, 94]),
  },
  'admin?lang': {
    title: ['Report', 'အစီရင်ခံစာ', '报表'],
    sends: [close],
    content: () => rows({ Orders: '24', Liters: '182,400', Outstanding: '4,200,000' }),
  },
  'hotel?lang': {
    title: ['Kelm Hotel', 'Kelm ဟိုတယ်', 'Kelm 酒店'],
    sends: [close],
    content: () => rows({ 'Double room': '95,000', 'Family room': '140,000' }),
  },
  'resort?lang': {
    title: ['Harlo Resort', 'Harlo အပန်းဖြေစခန်း', 'Harlo 度假村'],
    sends: [close],
    content: () => rows({ Bungalow: '180,000', 'Boat trip': '25,000' }),
  },
  'seafood-market?lang': {
    title: ['Fish and prawn market', 'ငါးနှင့် ပုစွန်ဈေး', '鱼虾市场'],
    sends: [close],
    content: () => rows({ 'Rohu, 1 viss': '9,500', 'Tiger prawn, 1 viss': '32,000' }),
  },
  'stock-balance?uuid&lang&theme': {
    title: ['Stock balance', 'လက်ကျန်စာရင်း', '库存余量'],
    sends: [close],
    content: () => rows({ Diesel: '12,400 L', 'Premium diesel': '3,000 L', 'Octane 92': '8,750 L' }),
  },
  'credit-registration?uuid&lang&theme': {
    title: ['Register for credit', 'အကြွေးဝယ်ယူခွင့် မှတ်ပုံတင်ရန်', '赊购登记'],
    sends: [submit, cancel],
    content: fields([['Company', 'ကုမ္ပဏီ', '公司'], amount]),
  },
  'order-management/:order?lang': {
    title: ['Order management', 'အော်ဒါ စီမံခန့်ခွဲမှု', '订单管理'],
    sends: [close],
    content: ({ order = '' }) => rows({ Order: order, Delivered: '60 %' }),
  },
  'supermarket/contact-to-sell?lang&theme': selling,

  'importer-do-requistion/create?uuid&lang&theme': newRequisition,
  'importer-do-requistion/:number?uuid&lang&theme': requisition,
  'do-requistion/:number': requisition,
  ...Object.fromEntries(
    ['door-to-door', 'petrol-station-retail', 'terminal-wholesale', 'fuel-traders', 'fuel-trading-demand'].flatMap(
      (channel) => [
        [
          `${channel}/order/:order/do-requistion/create?uuid&lang${channel.startsWith('fuel') ? '' : '&theme'}`,
          newRequisition,
        ],
        [`${channel}/order/:order/do-requistion/:number?uuid&lang&theme`, requisition],
      ],
    ),
  ),
  'wholesale2/demand-admin?uuid&lang&theme': {
    title: ['Your purchase demands', 'သင်၏ ဝယ်လိုအားများ', '您的采购需求'],
    content: (asked, people) =>
      rows(Object.fromEntries(demandsOf(people, asked).map((file) => [file.number, productsOf(file, asked.lang)]))),
    // A function and not a list, because the buttons depend on the person's demands at the time of
    // the request. The message `order__` with the number tells the app which order was chosen.
    sends: (asked, people) => [
      ...demandsOf(people, asked).map(({ number }): [Said, string] => [
        [`Open ${number}`, `${number} ကို ဖွင့်မည်`, `打开 ${number}`],
        `order__${number}`,
      ]),
      [['Send a request', 'တောင်းဆိုမည်', '发送请求'], 'serviceRequest'],
      close,
    ],
  },

  'bank-deposit?lang&uuid&theme': deposit(payIn(customerOf, 'deposit')),
  'deposit-payslip?lang&uuid&theme': payslip(payIn(customerOf, 'deposit')),
  'agent-bank-deposit?slug&lang&theme': deposit(payIn(agentOf, 'agentDeposit')),
  'agent-deposit-payslip?slug&lang&theme': payslip(payIn(agentOf, 'agentDeposit')),
  'cashbook-transfer-payslip?slug&lang&theme': payslip(handOver),
  'cash-transfer-shop?slug&lang&theme': {
    title: ['Transfer cash', 'ငွေလွှဲရန်', '现金转账'],
    sends: [submit, cancel],
    content: fields([amount]),
  },
  'agent-portal/supermarket-contact-to-sell?slug&lang&theme': selling,
  'agent-portal/supermarket-seller-agreement-contract?slug&lang&theme': {
    title: ['Your agreement', 'သင်၏ သဘောတူညီချက်', '您的协议'],
    content: reading([
      [
        'You sell through the supermarket and keep your own stock.',
        'စူပါမားကတ်မှတဆင့် ရောင်းချပြီး ကိုယ်ပိုင်ကုန်လက်ကျန် ထားရှိပါသည်။',
        '您通过超市销售并自行管理库存。',
      ],
    ]),
    sends: [[['Download', 'ဒေါင်းလုဒ်', '下载'], 'download_{origin}/files/Seller-Agreement.pdf'], close],
  },
  'agent-portal/supermarket-seller-agreement-form?slug&lang&theme': {
    title: ['Seller agreement', 'ရောင်းသူ သဘောတူညီချက်', '卖家协议'],
    sends: [[['I agree', 'သဘောတူပါသည်', '我同意'], 'success'], cancel],
    content: fields([['Name of the shop', 'ဆိုင်အမည်', '店名']]),
  },
  '/second/agent-portal/auto-login/supermarket?lang&theme': {
    title: ['Your sales', 'သင်၏ ရောင်းအား', '您的销售'],
    sends: [close],
    content: () => rows({ Today: '145,000', 'This month': '3,820,500' }),
  },
};

/** The pages of the web site that the app opens. If the app has sent a token, the page shows the person's name. */
export const webPages: Feature = ({ site, people }) => {
  // Pages are registered in the order in which the table lists them, with each `create` address
  // ahead of the `:number` address that has the same beginning.
  for (const [address, { title, sends = [], content, take }] of Object.entries(pages)) {
    // `keys` is `undefined` for an address without a question mark, such as `blog/fuel_quality`;
    // the fallback to an empty list below is for that case.
    const [path = '', keys] = address.split('?');
    // Finds the names after a colon: `door-to-door/order/:order/do-requistion/:number` gives
    // `order` and `number`. They arrive in `asked` beside the query keys, so `takes` has to be
    // told of both.
    const named = path.match(/(?<=:)\w+/g) ?? [];
    const page = (asked: Asked, person?: Person) => {
      takes(asked, [...named, ...(keys?.split('&') ?? []), 'origin']);
      // The label in the chosen language becomes the key, so two buttons with the same words on
      // one page would merge into the later one. `replace` fills in the first `{origin}` of a
      // message; a second one would stay as it is.
      const buttons = Object.fromEntries(
        (typeof sends === 'function' ? sends(asked, people) : sends).map(([label, message]) => [
          say(label, asked),
          message.replace('{origin}', asked.origin!),
        ]),
      );
      return webPage(
        say(title, asked),
        buttons,
        `${person ? `<p>${escaped(person.name)}</p>` : ''}${content?.(asked, people) ?? ''}`,
      );
    };
    // For a page without `take` the third argument is `undefined`, so no handler for a sent form
    // is passed on.
    site(path, page, take && ((asked, sent) => take(people, asked, sent)));
  }
};
