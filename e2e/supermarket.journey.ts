import assert from 'node:assert/strict';

import { journey } from './journey';

journey(
  'a guest finds products in every way there is, and comes back each time to where the list stood',
  { as: 'guest' },
  async ({ press, type, see, miss, find, goBack, scroll }) => {
    /** Scrolls down to a product, looks at it, and comes back. */
    const lookAt = async (product: string) => {
      while (!(await find(product).isVisible())) await scroll(300);
      // a trial click scrolls the product into reach, so that the real one does not move the page
      await find(product).click({ trial: true });
      const place = async () => Math.round((await find(product).boundingBox())!.y);
      const before = await place();
      await press(product);
      await see('Specifications');
      await goBack();
      await miss('Specifications');
      assert.equal(await place(), before);
    };

    await press('Supermarket');
    // under the banners
    await lookAt('Nwe Kabar soup bowl');
    await press('Thazin');
    await lookAt('Thazin forest honey');
    await goBack();
    await press('Children');
    await lookAt('River Bend yo-yo');
    await goBack();
    await press('Menu');
    await press('Promotions');
    await lookAt('Golden Paddy ground coffee');
    await press('Show as grid');
    await lookAt('Golden Paddy ground coffee');
    await goBack();
    await press('Search');
    await type('Enter Product Name', 'watermelon');
    await press('Search the list');
    await lookAt('Hill Station watermelon');
    await goBack();
    await see('Choose a category');
  },
);
