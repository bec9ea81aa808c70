import {showSomethingWentWrongAlert} from '@/components/alerts';
import {share} from '@/platform/share';
import {context} from '@/stores/context';
import {shareInvitePartnerLink} from './shareInvitePartnerLink';

jest.mock('@/components/alerts', () => ({showSomethingWentWrongAlert: jest.fn()}));
jest.mock('@/platform/share', () => ({share: jest.fn()}));
jest.mock('./AppsFlyerDeepLinkHandler', () => ({
  AppsFlyerDeepLinkHandler: {
    shared: () => ({getInvitePartnerLink: async ({code}: {code: string}) => `link-${code}`}),
  },
}));

const selectors = {lastPartnerInviteCode: null as string | null};
const actions = {
  getPartnerInviteCode: jest.fn(),
  addPartnerInviteCodeToState: jest.fn(),
  deletePartnerInviteCode: jest.fn(),
};
Object.defineProperty(context, 'benefits', {value: {selectors, actions}});
Object.defineProperty(context, 'identity', {value: {selectors: {userId: '1'}}});

/** One share: the code that the server gives, if it does, and what becomes of the sheet. */
const shareOnce = async (code: string | undefined, isShared: boolean) => {
  jest.clearAllMocks();
  actions.getPartnerInviteCode.mockImplementation((done: (error?: unknown) => void) => {
    selectors.lastPartnerInviteCode = code ?? selectors.lastPartnerInviteCode;
    done(code ? undefined : {status: 500});
  });
  jest.mocked(share).mockResolvedValue(isShared);
  await shareInvitePartnerLink();
};

test('a code that was handed out is never shared or deleted by a later share', async () => {
  await shareOnce('A', true);
  expect(share).toHaveBeenCalledWith('link-A');
  expect(actions.addPartnerInviteCodeToState).toHaveBeenCalledWith({code: 'A'});

  await shareOnce(undefined, false);
  expect(showSomethingWentWrongAlert).toHaveBeenCalledTimes(1);
  expect(share).not.toHaveBeenCalled();
  expect(actions.deletePartnerInviteCode).not.toHaveBeenCalled();

  await shareOnce('B', false);
  expect(actions.deletePartnerInviteCode.mock.calls).toEqual([[{code: 'B'}]]);
  expect(actions.addPartnerInviteCodeToState).not.toHaveBeenCalled();
});

test('a code whose sharing fails is not left waiting for a partner', async () => {
  jest.mocked(share).mockRejectedValueOnce(new Error('No sheet'));
  await shareOnce('C', true);
  expect(showSomethingWentWrongAlert).toHaveBeenCalledTimes(1);
  expect(actions.deletePartnerInviteCode).toHaveBeenCalledWith({code: 'C'});
});
