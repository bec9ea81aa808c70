import {appendFile} from '@/platform/formFile';
import {getFormData} from './getFormData';

jest.mock('@/platform/formFile', () => ({appendFile: jest.fn()}));

test('the type follows from the kind and the name, unless it is given', async () => {
  const uri = 'file:///1';
  await getFormData([
    {name: 'clip.MOV', uri, mediatype: 'video/*', width: 3},
    {name: 'photo', uri, mediatype: 'image/*'},
    {name: 'a.b.png', uri, mediatype: 'image/webp'},
    {name: '7_thumbnail_.jpeg', uri, type: 'image/jpeg'},
  ]);
  expect(jest.mocked(appendFile).mock.calls.map(([, file]) => file)).toEqual([
    {name: 'clip.MOV', uri, type: 'video/mov'},
    {name: 'photo', uri, type: 'image/photo'},
    {name: 'a.b.png', uri, type: 'image/webp'},
    {name: '7_thumbnail_.jpeg', uri, type: 'image/jpeg'},
  ]);
});
