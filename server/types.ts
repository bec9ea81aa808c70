import type {TypeBoxTypeProvider} from '@fastify/type-provider-typebox';
import type {
  FastifyBaseLogger,
  FastifyInstance,
  RawReplyDefaultExpression,
  RawRequestDefaultExpression,
  RawServerDefault,
} from 'fastify';
import type {WorldMember} from './world/members';
import type {World} from './world/World';

export type Server = FastifyInstance<
  RawServerDefault,
  RawRequestDefaultExpression,
  RawReplyDefaultExpression,
  FastifyBaseLogger,
  TypeBoxTypeProvider
>;

/** The requests of one server area. */
export type Area = (app: Server, world: World) => void;

declare module 'fastify' {
  interface FastifyRequest {
    /** The member whose session signed the request; set on every route that is not `open`. */
    me: WorldMember;
    /** The token of that session. */
    session: string;
    /** Bytes of the answer after which a rule breaks it off. */
    breakAfter?: number;
    /** How late a rule sends the finished answer. */
    holdMs?: number;
    /** Number of the request in the log. */
    logged?: import('./control/RequestLog').LogEntry;
  }
  interface FastifyContextConfig {
    /** Answered without a session. */
    open?: boolean;
  }
}
