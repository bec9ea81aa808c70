import {WebViewModalScreen} from './WebViewModalScreen';

export default WebViewModalScreen;
export const {options} = WebViewModalScreen;
export const params = {url: 'about:blank'};
