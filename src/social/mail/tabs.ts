import { Scut } from '../../core/net/Scut';
import type { GoodsEntry, ReplyRecord } from '../../core/records';
import type { MailDots, MailRecord, Message, MonsterReport, PvpReport, ResourceReport } from './records';

/** What the tabs hold: fights with monsters and with players, what was gathered, mail of the game, its notices. */
export const Tab = { monsters: 1, players: 2, resources: 3, mail: 4, notices: 5 } as const;

/** A list of messages, with the tab that they belong to. */
export type MessageList =
  | { tab: typeof Tab.monsters; items: MonsterReport[] }
  | { tab: typeof Tab.players; items: PvpReport[] }
  | { tab: typeof Tab.resources; items: ResourceReport[] }
  | { tab: typeof Tab.mail | typeof Tab.notices; items: MailRecord[]; dots: MailDots };

/** How the server calls the two kinds of mail. */
export function mailType(tab: number): 0 | 1 | undefined {
  if (tab === Tab.mail) return 1;
  return tab === Tab.notices ? 0 : undefined;
}

/** Whether something waits in a mail. */
export function hasGift({ IsTake, Tools }: MailRecord): boolean {
  return IsTake && Tools.length > 0;
}

/** Asks for the messages of a tab; null after a refusal. With an `Id` that report is read then, with 0 all are. */
export async function askForList(tab: number, Id?: number): Promise<MessageList | null> {
  if (tab === Tab.monsters)
    return take(Scut.ask({ ActionId: 2198, Id }), ({ Items }) => ({ tab, items: Items }));
  if (tab === Tab.players)
    return take(Scut.ask({ ActionId: 2205, Id }), ({ Items }) => ({ tab, items: Items }));
  if (tab === Tab.resources)
    return take(Scut.ask({ ActionId: 2199, Id }), ({ Items }) => ({ tab, items: Items }));
  const kind = tab === Tab.mail ? Tab.mail : Tab.notices;
  const asked = Scut.ask({ ActionId: 1010, Type: mailType(kind) });
  return take(asked, ({ Items, MailItems }) => ({ tab: kind, items: Items, dots: MailItems }));
}

/** Reads a mail, and empties it if the player wants that; what was in it, or null after a refusal. */
export function readMail(tab: number, { Id }: Message, IsTake: 0 | 1): Promise<GoodsEntry[] | null> {
  return take(Scut.ask({ ActionId: 1011, Id, Type: mailType(tab), IsTake }), ({ getGoods }) => getGoods);
}

export function readAllMail(tab: number): Promise<GoodsEntry[] | null> {
  return take(Scut.ask({ ActionId: 2090, Type: mailType(tab) }), ({ getGoods }) => getGoods);
}

/** Tells whether they are gone. */
export async function deleteMessages(tab: number, ids: readonly number[]): Promise<boolean> {
  const { ErrorCode } = await Scut.ask({ ActionId: 2214, Ids: JSON.stringify(ids), Type: mailType(tab) });
  return ErrorCode === 0;
}

async function take<Data, Result>(
  asked: Promise<ReplyRecord<Data>>,
  use: (data: Data) => Result,
): Promise<Result | null> {
  const { ErrorCode, Data } = await asked;
  return ErrorCode === 0 ? use(Data) : null;
}
