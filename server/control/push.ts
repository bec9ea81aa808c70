import {Type} from 'typebox';

const Text = Type.Optional(Type.String());

export const Push = Type.Object({
  member: Type.String({minLength: 1}),
  title: Text,
  text: Text,
  image: Text,
  badge: Type.Optional(Type.Integer({minimum: 0})),
  src: Text,
  id: Text,
  /** Further fields, such as `uri` and `importance`. */
  data: Type.Optional(Type.Record(Type.String(), Type.String())),
});
export type Push = Type.Static<typeof Push>;

/** All fields of a push travel as texts. */
export const pushFields = ({member: _member, data, ...fields}: Push): Record<string, string> =>
  Object.fromEntries(
    Object.entries({...fields, ...data})
      .filter(([, value]) => value !== undefined)
      .map(([name, value]) => [name, String(value)]),
  );
