import {createServer, request} from 'node:http';
import {connect} from 'node:net';
import {pipeline} from 'node:stream';

const PAGE = /^\/((app|mobile)(\/.*)?)?$/;
const BUNDLER = /^\/(hot|message|symbolicate|favicon\.\w+|(assets|_expo)(\/.*)?|.*\.(bundle|map))$/;

/** Either side may leave at any time. */
const join = (...streams) => pipeline(...streams, () => {});

/**
 * One address for the bundler and the stand-in server, as the built application has: its links,
 * mails and the realtime channel all go by the page's address.
 */
export const createDoor = ({bundler, standIn}) => {
  const portOf = ({url}) => {
    const [path] = url.split('?');
    return PAGE.test(path) || BUNDLER.test(path) ? bundler : standIn;
  };
  /** The page reads its own parameters; the bundler would take "platform" for a phone's request. */
  const addressOf = ({url}) => {
    const [path] = url.split('?');
    return PAGE.test(path) ? path : url;
  };

  const pass = (asked, reply) => {
    const {method} = asked;
    // The stand-in can be steered on this machine only, and would take the door for who asks.
    const headers = {...asked.headers, 'x-forwarded-for': asked.socket.remoteAddress};
    const passed = request(
      {port: portOf(asked), method, path: addressOf(asked), headers, agent: false},
      answer => join(answer, reply.writeHead(answer.statusCode, answer.headers)),
    );
    passed.on('error', () => reply.destroy());
    reply.on('close', () => passed.destroy());
    asked.pipe(passed);
  };

  const passSocket = (asked, socket, head) => {
    const passed = connect(portOf(asked));
    const headers = Object.entries(asked.headers).map(([name, value]) => `${name}: ${value}\r\n`);
    passed.write(`GET ${asked.url} HTTP/1.1\r\n${headers.join('')}\r\n`);
    passed.write(head);
    join(socket, passed, socket);
  };

  return createServer(pass).on('upgrade', passSocket);
};
