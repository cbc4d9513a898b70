import { goBack, miss, openApp, press, see, type, waitFor } from '../../../test/app';

test('the next page of books is loaded from the configured service, even if its link names another host', async () => {
  const { service } = await openApp({
    page: ['GeneralInfoCategoryPage', { categoryId: '2' }],
    given: ({ service: before }) => {
      before.answer('general-information-book', { status: 500, times: 1 });
      before.answer('general-information-book', {
        times: 1,
        body: {
          result: 1,
          data: [{ id: 99, title: 'The first page' }],
          next_page_url: 'https://elsewhere.example/api/v1/general-information-book?category_id=2&page=2',
        },
      });
    },
  });
  await see('The first page');
  await press('Try again');
  await see('Fish in the rice field');
  expect(service.last('general-information-book').query).toEqual({ category_id: '2', page: '2' });
});

test.each([
  ['nothing', { categoryId: '2', query: '' }, { category_id: '', year: '', q: '' }],
  ['words', { categoryId: '2', query: 'rice & fish #1' }, { category_id: '2', year: '', q: 'rice & fish #1' }],
  ['a year', { categoryId: '2', year: '2017', query: '' }, { category_id: '2', year: '2017', q: '' }],
])('a search for %s', async (_, search, query) => {
  const { service } = await openApp({ page: ['BookListPage', search] });
  await waitFor(() => expect(service.received('general-information-book/search')[0]?.query).toEqual(query));
});

test('a book is found through the categories and a search', async () => {
  await openApp({ as: 'guest', page: ['GeneralInfoLibraryPage'] });
  await press('Books');
  await press('Farming');
  await type('Search', 'soil');
  await press('Show as list');
  await press('Search the list');
  await see('Books found');
  await miss('Rice from seed to mill');
  await press('Healthy soil');
  // this book has no file yet
  await see('Book Data Not Found');
  await press('Farming');
  await see('Rice from seed to mill');
  await goBack();
  await see('Book Data Not Found');
});
