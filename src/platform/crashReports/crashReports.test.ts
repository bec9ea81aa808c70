/*
 * Checks that both hooks drop breadcrumbs of requests, known by category or by type alone, and
 * keep others. The touch is there to show that not everything is dropped.
 */
import {withoutRequests} from '.';

test('no address of a request leaves the phone', () => {
  const {beforeBreadcrumb, beforeSend} = withoutRequests;
  const data = {url: 'https://orvel.test/electronicmail/addresses/YW5uYUBvcnZlbC50ZXN0'};
  const press = {category: 'touch', message: 'Next'};
  const requests = [
    {category: 'xhr', data},
    {category: 'fetch', data},
    {type: 'http', data},
  ];
  expect([...requests, press].map(beforeBreadcrumb)).toEqual([null, null, null, press]);
  expect(beforeSend({type: undefined, breadcrumbs: [...requests, press]}).breadcrumbs).toEqual([
    press,
  ]);
});
