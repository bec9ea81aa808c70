import {Type} from 'typebox';
import type {Server} from '../types';
import type {World} from '../world/World';
import type {RequestLog} from './RequestLog';
import type {Rule, Rules} from './Rules';

type Controls = {log: RequestLog; rules: Rules; reset: () => void};

/** Steering for tests and testers. The application never calls these. */
export const controlRoutes = (app: Server, world: World, {log, rules, reset}: Controls) => {
  app.post('/_control/reset', async () => {
    reset();
    return {};
  });

  const NewRule = Type.Object({path: Type.String()}, {additionalProperties: true});
  app.post('/_control/rules', {schema: {body: NewRule}}, async request => ({
    id: rules.add(request.body as Rule),
  }));
  app.delete('/_control/rules', async () => {
    rules.remove();
    return {};
  });
  app.delete<{Params: {id: string}}>('/_control/rules/:id', async request => {
    rules.remove(Number(request.params.id));
    return {};
  });

  app.get<{Querystring: {after?: string}}>('/_control/log', async request =>
    log.after(Number(request.query.after ?? 0)),
  );

  const Event = Type.Object({
    member: Type.String(),
    type: Type.String(),
    payload: Type.Optional(Type.Any()),
  });
  app.post('/_control/events', {schema: {body: Event}}, async request => {
    const {member, type, payload} = request.body;
    world.streams.send(member, type, payload);
    return {};
  });
};
