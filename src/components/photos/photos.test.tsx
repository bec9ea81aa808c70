import {fireEvent, render, screen} from '@testing-library/react-native';
import {api} from '@/api';
import {withCurrentHeaders} from './photoSource';
import {UserPhoto} from './UserPhoto';

jest.mock('@/core/utilities/getMediaSource', () => ({
  mediaServer: () => 'https://api3.orvel.test',
  photoHeaders: () => ({Authorization: 'current'}),
}));

test.each([
  {host: 'the API', uri: '/users/7/photos/a', headers: {Authorization: 'current'}},
  {host: 'another host', uri: '.evil.test/users/7/photos/a', headers: undefined},
])('$host is told the headers of this session: $headers', ({uri, headers}) => {
  const kept = {uri: api.server + uri, headers: {Authorization: 'of yesterday'}};
  expect(withCurrentHeaders(kept).headers).toEqual(headers);
});

test('so is the numbered host that the configuration names', () =>
  expect(withCurrentHeaders({uri: 'https://api3.orvel.test/a'}).headers).toEqual({
    Authorization: 'current',
  }));

test('the end of a load is told once, with or without a photo', () => {
  const onLoadEnd = jest.fn();
  const {rerender} = render(<UserPhoto userId="7" onLoadEnd={onLoadEnd} />);
  expect(onLoadEnd.mock.calls).toEqual([[false]]);

  const show = (uri: string) =>
    rerender(<UserPhoto source={{uri}} accessibilityLabel="Ann" onLoadEnd={onLoadEnd} />);
  show('file:///a.jpg');
  fireEvent(screen.getByLabelText('Ann'), 'load', {nativeEvent: {}});
  expect(onLoadEnd.mock.calls.slice(1)).toEqual([[true]]);

  show('file:///gone.jpg');
  fireEvent(screen.getByLabelText('Ann'), 'error', {nativeEvent: {}});
  expect(onLoadEnd.mock.calls.slice(2)).toEqual([[false]]);
});
