import {WebViewModalScreen} from './WebViewModalScreen';

export default WebViewModalScreen;
export const options = WebViewModalScreen.options;
export const params = {url: 'data:text/html,<h1>A page of the web</h1>'};
