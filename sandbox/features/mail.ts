import type { GoodsEntry, RedItems } from '../../src/core/records';
import { ItemId } from '../../src/core/tables/ids';
import type {
  MailDots,
  MailRecord,
  Message,
  MonsterReport,
  PvpReport,
  ResourceReport,
} from '../../src/social/mail/records';
import type { Words } from '../../src/texts/section';
import { dateText } from '../dates';
import type { GameHandlers, PlayerCall } from '../handlers';
import { Refusal, wordsIn } from '../protocol';
import type { Player, State } from '../state';
import { befriend } from './friendships';
import { give, together } from './goods';
import { giftCode } from './settings';

declare module '../state' {
  interface Player {
    messages: {
      mails: Mail[];
      monsters: MonsterReport[];
      players: PvpReport[];
      resources: ResourceReport[];
      /** The letters that greet a new player have come. */
      isGreeted: boolean;
    };
  }
}

interface Mail extends Omit<MailRecord, 'Title' | 'Content'> {
  /** 1 mail of the game, 0 notices, 2 invitations, which only the earlier mail window shows. */
  type: number;
  /** Who invites the player. */
  from?: number;
  title: Words;
  text: Words;
}

export const newPlayer = () => ({
  messages: { mails: [], monsters: [], players: [], resources: [], isGreeted: false },
});

const MAIL = 1;
const NOTICE = 0;
const INVITATION = 2;

/** Of each kind. What still holds goods stays until they are taken. */
const messagesKept = 50;

export interface Letter {
  title: Words;
  text: Words;
  goods?: GoodsEntry[];
  isNotice?: boolean;
  /** The neighbour who invites the player to be his friend with it. */
  from?: number;
}

export function sendMail(state: State, { messages }: Player, time: number, letter: Letter): void {
  const { title, text, goods: Tools = [], isNotice = false, from } = letter;
  const type = from ? INVITATION : isNotice ? NOTICE : MAIL;
  const IsTake = Tools.length > 0;
  messages.mails.unshift({ ...newMessage(state, time), type, title, text, Tools, IsTake, from });
  const old = messages.mails.filter((mail) => mail.type === type).slice(messagesKept);
  messages.mails = messages.mails.filter((mail) => mail.IsTake || !old.includes(mail));
}

type ReportKind = 'monsters' | 'players' | 'resources';
type Report<Kind extends ReportKind> = Omit<Player['messages'][Kind][number], keyof Message>;

/** Tells a player how something has ended. */
export function fileReport<Kind extends ReportKind>(
  state: State,
  { messages }: Player,
  time: number,
  kind: Kind,
  report: Report<Kind>,
): void {
  const reports: Message[] = messages[kind];
  reports.unshift({ ...newMessage(state, time), ...report });
  reports.splice(messagesKept);
}

function newMessage(state: State, time: number): Message {
  return { Id: ++state.lastId, IsRead: 0, Time: dateText(time) };
}

const isNew = ({ IsRead }: Message): boolean => IsRead === 0;

export function redDots({ player }: PlayerCall): Partial<RedItems> {
  const { mails, monsters, players, resources } = player.messages;
  const shown = mails.filter(({ type }) => type !== INVITATION);
  return { HasNewMail: [shown, monsters, players, resources].flat().some(isNew) };
}

/** The first letters come when the tutorial is over. */
export function hear({ state, player, time }: PlayerCall): void {
  if (!player.tutorial.done || player.messages.isGreeted) return;
  player.messages.isGreeted = true;
  for (const letter of greetings) sendMail(state, player, time, letter);
}

const greetings: Letter[] = [
  {
    title: ['部落公告', '部落公告', 'News of the valley'],
    text: [
      '山谷里住着许多部落。去好友界面认识他们，送一束花，他们会记得你。',
      '山谷裡住著許多部落。去好友介面認識他們，送一束花，他們會記得你。',
      'Many tribes live in the valley. Meet them in the friends screen: they remember who brings flowers.',
    ],
    isNotice: true,
  },
  {
    title: ['一份见面礼', '一份見面禮', 'A present for you'],
    text: [
      `在“更多”里输入礼包码 ${giftCode}，就能领取一份礼物。`,
      `在「更多」裡輸入禮包碼 ${giftCode}，就能領取一份禮物。`,
      `Choose "More" and enter the gift code ${giftCode}: something waits for you.`,
    ],
  },
  {
    title: ['欢迎来到山谷', '歡迎來到山谷', 'Welcome to the valley'],
    text: [
      '邻居们听说来了新的领主，托我带来这些花。送给你喜欢的人吧！',
      '鄰居們聽說來了新的領主，託我帶來這些花。送給你喜歡的人吧！',
      'The neighbours have heard of the new chief and send these flowers. Give them to somebody you like!',
    ],
    goods: [
      { Id: 20301, Count: 5 },
      { Id: 20302, Count: 1 },
      { Id: ItemId.sun, Count: 2000 },
    ],
  },
];

export const game: GameHandlers = {
  1010: ({ fields, player, language }) => {
    const mails = player.messages.mails.filter((mail) => mail.type === fields.number('Type'));
    const Items = mails.map(({ type, title, text, from, ...mail }) => ({
      ...mail,
      Title: wordsIn(language, title),
      Content: wordsIn(language, text),
    }));
    return { Items, MailItems: mailDots(player) };
  },

  1011: ({ fields, state, player }) => {
    const mail = player.messages.mails.find(({ Id }) => Id === fields.number('Id'));
    if (!mail) throw new Refusal('邮件不存在');
    mail.IsRead = 1;
    const getGoods = fields.number('IsTake', 0) === 1 ? empty(state, player, [mail]) : [];
    return { getGoods, MailItems: mailDots(player) };
  },

  2090: ({ fields, state, player }) => {
    const mails = player.messages.mails.filter((mail) => mail.type === fields.number('Type'));
    for (const mail of mails) mail.IsRead = 1;
    return { getGoods: empty(state, player, mails) };
  },

  2099: ({ fields, player: { messages } }) => {
    const type = fields.number('Type');
    messages.mails = messages.mails.filter((mail) => mail.type !== type || mail.IsTake || isNew(mail));
    return null;
  },

  2198: (call) => ({ Items: read(call, 'monsters') }),
  2199: (call) => ({ Items: read(call, 'resources') }),
  2205: (call) => ({ Items: read(call, 'players') }),

  2214: ({ fields, player: { messages } }) => {
    const ids = fields.numbers('Ids');
    const stays = ({ Id }: Message): boolean => !ids.includes(Id);
    const chosen = messages.mails.filter((mail) => !stays(mail));
    if (chosen.length > 0 && chosen.every(({ IsTake }) => IsTake)) throw new Refusal('请先领取邮件中的礼物');
    messages.mails = messages.mails.filter((mail) => mail.IsTake || stays(mail));
    messages.monsters = messages.monsters.filter(stays);
    messages.players = messages.players.filter(stays);
    messages.resources = messages.resources.filter(stays);
    return null;
  },

  2230: ({ player: { messages } }) => ({
    MonsterRed: messages.monsters.some(isNew),
    BattleRed: messages.players.some(isNew),
    ResourceRed: messages.resources.some(isNew),
  }),
};

/** Makes a friend of whoever has invited the player, if he agrees. */
export function answerInvitation({ fields, state, player }: PlayerCall): void {
  const mail = player.messages.mails.find(({ Id }) => Id === fields.number('Id'));
  if (!mail?.from || !isNew(mail)) throw new Refusal('邮件不存在');
  const isRefused = fields.number('Type') === 1 && !befriend(state, player, mail.from);
  if (isRefused) throw new Refusal('好友数量已达上限');
  mail.IsRead = 1;
}

function mailDots({ messages }: Player): MailDots {
  const waits = (type: number) => messages.mails.some((mail) => mail.type === type && isNew(mail));
  return { IsSystem: waits(MAIL), IsNotice: waits(NOTICE), IsFriend: waits(INVITATION) };
}

/** Takes out what the mails hold, equal goods together. */
function empty(state: State, player: Player, mails: readonly Mail[]): GoodsEntry[] {
  const full = mails.filter(({ IsTake }) => IsTake);
  for (const mail of full) mail.IsTake = false;
  const goods = together(full.flatMap(({ Tools }) => Tools));
  give(state, player, goods);
  return goods;
}

/** Marks the report `Id` as read, or all of them with 0. */
function read<Kind extends ReportKind>({ fields, player }: PlayerCall, kind: Kind): Player['messages'][Kind] {
  const reports = player.messages[kind];
  if (fields.has('Id')) {
    const id = fields.number('Id');
    for (const report of reports) if (id === 0 || report.Id === id) report.IsRead = 1;
  }
  return reports;
}
