import {NavigationService} from '../NavigationService';
import type {RouteName} from '../routes';
import {openOffer} from './openOffer';

const navigate = jest.spyOn(NavigationService, 'navigate').mockImplementation();

const openScreens = (names: RouteName[]) =>
  NavigationService.onNavigationStateChange({
    type: 'stack',
    routes: names.map(name => ({name, params: {reason: 'boost'}})),
  });

test.each([
  {open: ['Home'], link: 'BuyPremium', leadsTo: ['BuyPremium', undefined]},
  {open: ['Home', 'BuyPremium'], link: 'BuyVoziz', leadsTo: ['BuyVoziz', undefined]},
  {open: ['Home', 'BuyPremium'], link: 'BuyPremium', leadsTo: ['BuyPremium', {reason: 'boost'}]},
  {open: ['BuyVoziz', 'Terms'], link: 'BuyVoziz', leadsTo: ['BuyVoziz', {reason: 'boost'}]},
  {
    open: ['BoostProfileModal', 'BuyPremium'],
    link: 'BoostProfileModal',
    leadsTo: ['BuyPremium', {reason: 'boost'}],
  },
  {
    open: ['BoostProfileModal', 'ViewProfileModal'],
    link: 'BoostProfileModal',
    leadsTo: ['BoostProfileModal', undefined],
  },
] as const)('over $open a link to $link leads to $leadsTo', ({open, link, leadsTo}) => {
  openScreens([...open]);
  openOffer(link);
  expect(navigate).toHaveBeenLastCalledWith(...leadsTo);
});
