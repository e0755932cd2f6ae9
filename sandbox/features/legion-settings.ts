import { harmless } from '../../src/engine/text/markup';
import type { OlderSettings } from '../../src/legion/older/records';
import type { LegionReply } from '../../src/legion/records';
import { Right } from '../../src/legion/records';
import type { GameHandlers, PlayerCall } from '../handlers';
import { Refusal, wordsIn } from '../protocol';
import { constant } from '../rows';
import { postSystemMessage } from './chat';
import { pay } from './goods';
import { checkFlag, checkName, checkShortName, textLength } from './legion-names';
import { demandRight } from './legion-rights';
import { legionReply } from './legions';
import { inAllLanguages, type Legion, legionOf, memberOf } from './memberships';
import { playerRecord } from './person';

const broadcastPrice = 100;

export const game: GameHandlers = {
  2113: (call) => {
    demandRight(call, Right.terms);
    return settings(call);
  },

  /** Another notice, with `Type` 2 another declaration; with `GroupRadio` words for everybody. */
  2114: (call) => {
    const { fields } = call;
    if (fields.has('GroupRadio')) return broadcast(call);
    const isNotice = fields.number('Type') === 1;
    demandRight(call, isNotice ? Right.notice : Right.declaration);
    const text = inAllLanguages(fields.text('Content', textLength));
    Object.assign(legionOf(call), isNotice ? { notice: text } : { declaration: text });
    return legionReply(call);
  },

  /** Other terms for those who want to join. The older association changes the notice with them. */
  2115: (call) => {
    const { fields } = call;
    demandRight(call, Right.terms);
    const legion = legionOf(call);
    const notice = fields.text('GroupNotice', textLength);
    legion.terms = {
      level: fields.number('JoinLv'),
      power: fields.number('JoinCE', legion.terms.power),
      isChecked: fields.number(fields.has('JoinType') ? 'JoinType' : 'Audit') === 1,
    };
    if (fields.has('GroupNotice')) legion.notice = inAllLanguages(notice);
    return { ...legionReply(call), ...settings(call) };
  },

  /** Another name. What changes nothing costs nothing: the first reply may have got lost. */
  2116: (call) => {
    const { fields, player, language } = call;
    demandRight(call, Right.name);
    const legion = legionOf(call);
    const name = fields.text('GroupName').trim();
    const short = fields.has('AbbrName') ? fields.text('AbbrName').trim() : wordsIn(language, legion.short);
    const isNewName = name !== wordsIn(language, legion.name);
    const isNewShort = short !== wordsIn(language, legion.short);
    if (isNewName) checkName(call, name, legion);
    if (isNewShort) checkShortName(short);
    if (isNewName || isNewShort) pay(player, { Money: Number(constant('Group.NameCost')) });
    if (isNewName) legion.name = inAllLanguages(name);
    if (isNewShort) legion.short = inAllLanguages(short);
    return { ...legionReply(call), ...settings(call) };
  },

  /** Another flag. */
  2170: (call) => {
    demandRight(call, Right.flag);
    const legion = legionOf(call);
    const flag = call.fields.number('ImgId');
    checkFlag(flag);
    if (flag !== legion.flag) pay(call.player, { Money: Number(constant('Qizhixiugai')) });
    legion.flag = flag;
    return legionReply(call);
  },
};

function settings(call: PlayerCall): OlderSettings {
  const { name, notice, terms }: Legion = legionOf(call);
  return {
    GSItem: [
      {
        GroupName: wordsIn(call.language, name),
        JoinType: Number(terms.isChecked),
        JoinLv: terms.level,
        GroupNotice: wordsIn(call.language, notice),
      },
    ],
    Player: playerRecord(call.player, call.time),
  };
}

/** What a member has to say to the whole world. */
function broadcast(call: PlayerCall): LegionReply {
  const { fields, state, player, time } = call;
  memberOf(call);
  const text = fields.text('GroupRadio').trim();
  if (!text) throw new Refusal('发送内容不能为空');
  pay(player, { Money: broadcastPrice });
  const words = harmless(`${player.person.NickName}: ${text}`);
  postSystemMessage(state, player.serverId, time, inAllLanguages(words));
  return legionReply(call);
}
