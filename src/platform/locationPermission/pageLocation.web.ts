import {Subject} from 'rxjs';

const KEY = 'device.location';

export const browserPermission = () => navigator.permissions.query({name: 'geolocation'});

export const isGrantedByBrowser = async () => (await browserPermission()).state === 'granted';

const switches = new Subject<void>();

/** The browser's permission counts until the switch in the played phone's settings is used. */
export const pageLocation = {
  switches$: switches.asObservable(),
  isOn: async () => {
    const position = localStorage.getItem(KEY);
    return position ? position === 'on' : isGrantedByBrowser();
  },
  set: (isOn: boolean) => {
    localStorage.setItem(KEY, isOn ? 'on' : 'off');
    switches.next();
  },
};
