/*
 * Answers the contact form and the applications for a service. The table of services drives both
 * service routes: the check tells the app which inputs to show and require, and storing tests the
 * same required ones, so form and test cannot drift apart. An accepted application is remembered,
 * and from then on the check refuses that person for that service. Contact messages are only
 * tested for empty fields and then kept nowhere.
 */
import { PlainAnswer } from '@/core/api/record';
import { serviceNumbers } from '@/core/session/services';
import { ContactMessageTypeList, ServiceRequestCheckResponse } from '@/features/account/records';
import { fieldErrors, notFound, ok, refuse, takes, words, type Feature } from '../kit';
import { cities, products, terminals } from '../places';

const needed = words('Please fill this in.', 'ဖြည့်ပေးပါ။', '请填写此项。');

/**
 * The outer key is the type that the app asks for. The id of an entry is its position counted from
 * 1, so it is unique only within its list, and moving an entry changes its id.
 */
const messageTypes: Record<string, ReturnType<typeof words>[]> = {
  1: [
    words('Question about an order', 'အော်ဒါ မေးမြန်းခြင်း', '订单问题'),
    words('Question about a payment', 'ငွေပေးချေမှု မေးမြန်းခြင်း', '付款问题'),
    words('Working together', 'လုပ်ငန်းတွဲဖက်ခြင်း', '合作'),
  ],
  2: [
    words('The app', 'အက်ပ်', '应用'),
    words('A petrol station', 'ဆီဆိုင်', '加油站'),
    words('Delivery', 'ပို့ဆောင်ရေး', '配送'),
  ],
  3: [
    words('Petrol station retail', 'ဆီဆိုင် လက်လီ', '加油站零售'),
    words('Door to door', 'အိမ်အရောက်', '送油上门'),
    words('Shipment', 'သင်္ဘောဖြင့် တင်ပို့ခြင်း', '船运'),
  ],
};

/**
 * These names become the ends of the keys show_… and required_…, and also name the fields that an
 * application is tested for. The exception is the city, which arrives as city_id.
 */
type Input =
  | 'email'
  | 'nrc_number'
  | 'company_name'
  | 'factory_name'
  | 'petrol_station_name'
  | 'company_email'
  | 'city'
  | 'address'
  | 'describe_product'
  | 'can_show_commercial_tax';
/**
 * Whatever is in `needs` has to be in `asks` too. The compiler does not test this, and otherwise
 * people would be refused for an input that they were never shown.
 */
type Service = { name: ReturnType<typeof words>; asks: Input[]; needs: Input[] };

const services: Record<string, Service> = {
  [serviceNumbers.terminal]: {
    name: words('Terminal wholesale', 'တာမီနယ် လက်ကား', '油库批发'),
    asks: [
      'email',
      'nrc_number',
      'company_name',
      'company_email',
      'city',
      'address',
      'describe_product',
      'can_show_commercial_tax',
    ],
    needs: ['company_name', 'city', 'address'],
  },
  [serviceNumbers.retail]: {
    name: words('Petrol station retail', 'ဆီဆိုင် လက်လီ', '加油站零售'),
    asks: ['email', 'nrc_number', 'city', 'address'],
    needs: ['nrc_number', 'city'],
  },
  [serviceNumbers.wholesale]: {
    name: words('Petrol station wholesale', 'ဆီဆိုင် လက်ကား', '加油站批发'),
    asks: ['email', 'nrc_number', 'company_name', 'petrol_station_name', 'city', 'address'],
    needs: ['petrol_station_name', 'city'],
  },
  [serviceNumbers.doorToDoor]: {
    name: words('Door to door', 'အိမ်အရောက်', '送油上门'),
    asks: ['email', 'company_name', 'factory_name', 'city', 'address'],
    needs: ['city', 'address'],
  },
  [serviceNumbers.market]: {
    name: words('Fuel wholesaler market', 'ဆီလက်ကား ဈေးကွက်', '燃油批发市场'),
    asks: [
      'email',
      'nrc_number',
      'company_name',
      'company_email',
      'city',
      'address',
      'describe_product',
      'can_show_commercial_tax',
    ],
    needs: ['company_name', 'city', 'can_show_commercial_tax'],
  },
  [serviceNumbers.microfinance]: {
    name: words('Microfinance', 'အသေးစားချေးငွေ', '小额贷款'),
    asks: ['nrc_number', 'city', 'address'],
    needs: ['nrc_number', 'address'],
  },
  [serviceNumbers.wallet]: {
    name: words('Borrowing from the wallet', 'ပိုက်ဆံအိတ်မှ ချေးငွေ', '钱包借款'),
    asks: ['nrc_number', 'city', 'address'],
    needs: ['nrc_number', 'address'],
  },
};

/** Writing to the business, and applying for a sales channel or a loan. */
export const contact: Feature = ({ get, post }) => {
  get('contact-message-type', ContactMessageTypeList, ({ query }) => {
    takes(query, ['type']);
    // An unknown type gives an empty list, not an error.
    return ok(
      (messageTypes[query.type!] ?? []).map((name, index) => ({
        contact_message_type_id: index + 1,
        contact_message_type_name: name,
      })),
    );
  });

  post('contact-message/store', PlainAnswer, ({ fields }) => {
    takes(fields, ['name', 'phone', 'email', 'subject', 'message', 'contact_message_type_id?']);
    // The email may stay empty. The message type is marked as optional for `takes` but is required
    // here, so leaving it out gives a field error like any other empty field.
    const empty = ['name', 'phone', 'contact_message_type_id', 'subject', 'message'].filter((name) => !fields[name]);
    return empty.length ? fieldErrors(Object.fromEntries(empty.map((name) => [name, needed]))) : ok();
  });

  // Holds one text for each person and service, shared by the two routes below. The space keeps
  // the numbers apart: without it, person 1 with service 12 and person 11 with service 2 would
  // both be "112".
  const requested = new Set<string>();

  get('service-request/check-torequest', ServiceRequestCheckResponse, ({ signedIn, query }) => {
    const person = signedIn();
    takes(query, ['service_id']);
    // A service without an entry in the table is answered with notFound, before anything is looked
    // up for the person.
    const service = services[query.service_id!];
    if (!service) return notFound;
    if (requested.has(`${person.id} ${query.service_id}`)) {
      return refuse(
        words(
          'You have asked for this service already. We will call you soon.',
          'ဤဝန်ဆောင်မှုကို တောင်းဆိုပြီးပါပြီ။ မကြာမီ ဖုန်းဆက်ပါမည်။',
          '您已申请此服务，我们会尽快致电。',
        ),
        'send-request',
      );
    }
    // Fills the form with what is known about the person. Inputs that a service does not ask for
    // have no show_ key at all, rather than a 0: retail gets show_city and required_city, but
    // nothing for company_name. Each further terminal stores one product less, as the list is cut
    // from the front by the terminal's index, and a product_id of 2 gives an amount of "90000".
    return ok({
      name: person.name,
      phone: person.phone,
      email: person.email,
      nrc_number: '',
      company_name: person.company,
      company_email: person.companyEmail,
      address: person.address,
      service_id: query.service_id,
      service_type: service.name,
      city_id: person.cityId,
      city_name: cities.find(({ city_id }) => city_id === person.cityId)?.city_name,
      ...Object.fromEntries(service.asks.map((input) => [`show_${input}`, 1])),
      ...Object.fromEntries(service.needs.map((input) => [`required_${input}`, 1])),
      required_which_terminal: 1,
      cities,
      terminals: terminals.map((terminal, index) => ({
        ...terminal,
        storages: products
          .slice(index)
          .map((product) => ({ ...product, amount: String(120_000 - 15_000 * product.product_id) })),
      })),
    });
  });

  post('service-request/store', PlainAnswer, ({ signedIn, fields }) => {
    const person = signedIn();
    takes(fields, [
      'service_id',
      'email',
      'nrc_number',
      'company_name',
      'company_email',
      'factory_name',
      'petrol_station_name',
      'address',
      'city_id',
      'can_show_commercial_tax?',
      'describe_product?',
    ]);
    const service = services[fields.service_id!];
    if (!service) return notFound;
    // The table says `city` but the form sends city_id, so the value is added under both names and
    // one lookup serves all inputs.
    const sent: Record<string, string | undefined> = { ...fields, city: fields.city_id };
    // Turns `city` back into city_id, so that the error appears at the field that the app has
    // sent.
    const empty = service.needs.filter((input) => !sent[input]).map((input) => (input === 'city' ? 'city_id' : input));
    // Hides the imported `products` within this handler: these are the rows that the person filled
    // in. They arrive as the JSON text of a list, and a missing field counts as no rows.
    const products = JSON.parse(fields.describe_product ?? '[]') as Record<string, string>[];
    // A name is reported once, however many rows lack it. If one row has no terminal and another
    // no product, both names are reported.
    const unfinished = ['terminal_id', 'product_id'].filter((name) => products.some((product) => !product[name]));
    const missing = [...empty, ...unfinished];
    if (missing.length) return fieldErrors(Object.fromEntries(missing.map((name) => [name, needed])));
    // Comes after the tests, so a refused application is not remembered and can be corrected and
    // sent again.
    requested.add(`${person.id} ${fields.service_id}`);
    return ok(undefined, {
      message: words(
        'We have your request and will call you soon.',
        'တောင်းဆိုမှုကို လက်ခံရရှိပါပြီ။ မကြာမီ ဖုန်းဆက်ပါမည်။',
        '我们已收到您的申请，会尽快致电。',
      ),
    });
  });
};
