/*
 * Turns the log entries with the method `MAIL` into a self-contained HTML page, taking the
 * recipient from `path` and subject and link from `body`. Filtering makes a new array, so
 * reversing it leaves the log in its own order.
 */
import type {LogEntry} from './RequestLog';

type Mail = {subject: string; link?: string};

const ENTITIES: Record<string, string> = {'&': '&amp;', '<': '&lt;', '>': '&gt;', '"': '&quot;'};
/**
 * Works in a single pass, so the ampersand of an inserted entity is not replaced again. Double
 * quotes are covered because the link stands in a double-quoted attribute.
 */
const escape = (text: string) => text.replace(/[&<>"]/g, sign => ENTITIES[sign] ?? sign);

const item = ({path, body}: LogEntry) => {
  const {subject, link} = body as Mail;
  return `<li><p>To ${escape(path)}</p><h2>${escape(subject)}</h2>${
    link ? `<a href="${escape(link)}">Open the link</a>` : ''
  }</li>`;
};

/** The mails that the server would have sent, the newest first. */
export const mailsPage = (log: LogEntry[]) => `<!doctype html>
<html lang="en">
<meta charset="utf-8" />
<meta name="viewport" content="width=device-width, initial-scale=1" />
<title>Inbox</title>
<style>
  body { max-width: 480px; margin: 0 auto; padding: 16px; font-family: system-ui, sans-serif; color: #101014; }
  ul { margin: 0; padding: 0; list-style: none; }
  li { padding: 16px 0; border-bottom: 1px solid #e6e6eb; overflow-wrap: anywhere; }
  p { margin: 0; font-size: 14px; color: #76767a; }
  h2 { margin: 4px 0 12px; font-size: 18px; }
  a { color: #b51d5a; }
</style>
<h1>Inbox</h1>
<ul>${
  log
    .filter(({method}) => method === 'MAIL')
    .reverse()
    .map(item)
    .join('') || '<li>No mails yet.</li>'
}</ul>
</html>`;
