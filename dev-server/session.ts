import type { Accounts } from '@/dev-server/members';
import type { Tables } from '@/dev-server/tables';
import type { SiteUser } from '@/records/member';
import type { Operations } from '@/records/operations';

/** Who asks, and all that an answer may draw on: `({ uuid }, { member, addresses }) => …`. */
export interface Session extends Tables {
  /** Null for visitors. */
  member: SiteUser | null;
  token: string;
  installationId: string;
  /** The id of whoever has invited the one who asks, if anybody. */
  inviter: number | null;
  lang: string;
  /** This server's address as the app knows it. */
  origin: string;
  accounts: Accounts;
  /** Who stands behind the realtime connection of each installation that asked for one. */
  sockets: Map<string, Session>;
}

/** What answers the operations of `records/`. Each gives its reply; the status "success" is added to it. */
export type Handlers = {
  [Name in keyof Operations]: (
    kwargs: Parameters<Operations[Name]>[0],
    session: Session,
  ) => ReturnType<Operations[Name]>;
};

/** What answers the server's other paths, each named by its service and action. */
export type Endpoints = Record<string, (kwargs: Record<string, unknown>, session: Session) => object>;
