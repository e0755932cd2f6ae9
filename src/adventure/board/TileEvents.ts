import { Component, log } from '#engine';
import { CommonData } from '../../core/CommonData';
import { KovData } from '../../core/KovData';
import { Scut } from '../../core/net/Scut';
import type { CopyMonsterEntry, GameReplies, RewardEntry, RivalRecord } from '../../core/records';
import { readList, tables } from '../../core/tables/tables';
import { phrase } from '../../texts/phrases';
import { celebrate, celebrateElsewhere } from '../../ui/rewards/celebrate';
import type { BoardFights } from './BoardFights';
import type { BoardTile } from './BoardMap';
import type { CopyLogic2 } from './CopyLogic2';
import type { TileReply } from './records';
import { askTile, placeOf } from './tile-request';

/** What to ask for a tile that only tells what it has done, by its `type`. */
const TELLING = { 4: 2014, 13: 2016, 14: 2092, 18: 2144, 24: 2164, 25: 2165, 27: 2134 } as const;

/** Kinds of tiles, by their pictures, on which the player earns his reward. */
const CHESTS = 102;
const SUNS = 201;
const BUNS = 202;

const RIGHT_ANSWER = '1';

/** What happens on the tile where a walk ends. */
export class TileEvents extends Component {
  board!: CopyLogic2;
  fights!: BoardFights;

  async onTriggering(): Promise<void> {
    const { board } = this;
    const { tile } = board;
    if (!tile) {
      board.endEvent();
      return;
    }
    try {
      if (await this.isAccepted(tile)) await this.happen(tile);
      else board.endEvent();
    } catch (error) {
      // A box that cannot be opened must not lock the board.
      log.info(`the tile ${tile.data.Id} does nothing`, error);
      board.endEvent();
    }
  }

  /** Some kinds ask first. */
  private async isAccepted({ data: { picid } }: BoardTile): Promise<boolean> {
    const kind = tables.GridInfoData[picid];
    if (kind?.canSel !== 1) return true;
    const question = CommonData.replaceStr(CommonData.set_lg_func(kind.dialog), this.priceOf(picid));
    const refuse = phrase(['拒绝', '拒絕', 'No, thanks']);
    KovData.panelLoadFunc(this, 'prefabs/checkBox', 'setBtn1Text', refuse);
    KovData.panelLoadFunc(this, 'prefabs/checkBox', 'setText', question);
    return KovData.panelLoadFunc(this, 'prefabs/checkBox', 'open');
  }

  private priceOf(picid: number): string | number {
    const kinds = readList<{ Type: number; Value: string }>(this.board._data.CopyValueCfg);
    const [price = ''] = readList<number>(kinds.find(({ Type }) => Type === picid)?.Value);
    return price;
  }

  private async happen(tile: BoardTile): Promise<void> {
    const { board, fights } = this;
    const { type, picid } = tile.data;
    if (tile.istr) return this.passAgain();
    switch (type) {
      case 1:
      case 2:
        return this.collect(picid);
      case 5:
        return this.enterShop();
      case 6:
        return this.travel();
      case 8:
      case 9:
        return fights.meet();
      case 10:
        board.dropSteps();
        return fights.meet();
      case 11:
        return fights.meetBandit();
      case 12:
        return this.meetFriend();
      case 15:
        return this.revive();
      case 16:
        return this.camp();
      case 19:
        return this.answer();
      case 22:
        return this.winRoll();
      case 26:
      case 999:
        return this.changeBoard();
      default:
        if (type in TELLING) return this.hear(TELLING[type as keyof typeof TELLING]);
        board.endEvent();
    }
  }

  private async passAgain(): Promise<void> {
    const reply = await this.ask(2017);
    if (!reply) return;
    this.board.endEvent();
    this.board.status.commonStateUpdate(reply);
  }

  private async hear(ActionId: (typeof TELLING)[keyof typeof TELLING]): Promise<void> {
    const reply = await this.ask(ActionId);
    if (!reply) return;
    this.take(reply);
    if (await this.tell(reply)) this.board.endEvent();
  }

  private async collect(picid: number): Promise<void> {
    const earned = await this.earn(picid);
    const reply = await this.ask(2013, earned === null ? {} : { Ratio: earned }, this.showElsewhere);
    if (!reply) return;
    this.take(reply);
    if (reply.GetGoods?.length) await celebrate(this, reply.GetGoods);
    else if (!(await this.tell(reply))) return;
    this.board.endEvent();
  }

  /** Chests to choose from, suns to catch, buns to eat: how often the player has tapped them. */
  private async earn(picid: number): Promise<number | null> {
    const { CoinCfg = 1, ExpCfg = 1 } = this.board._data;
    switch (picid) {
      case CHESTS:
        await KovData.panelLoadFunc(this, 'prefabs/copyRandomBx', 'initData');
        return 0;
      case SUNS:
        return KovData.panelLoadFunc(this, 'prefabs/sunCollect', 'initData', CoinCfg);
      case BUNS:
        return KovData.panelLoadFunc(this, 'prefabs/eatBaozi', 'initData', ExpCfg);
      default:
        return null;
    }
  }

  /** The way back from the shop builds the board anew. */
  enterShop(): void {
    const { board } = this;
    CommonData._curposId = board._curId;
    CommonData._passways = board._passways;
    board.endEvent({ isLeaving: true });
    CommonData.goToShop('mystery');
  }

  private async travel(): Promise<void> {
    const reply = await this.ask(2015);
    if (!reply) return;
    this.take(reply);
    if (await this.tell(reply)) this.board.jumpTo(reply.CurPos);
  }

  private async meetFriend(): Promise<void> {
    const reply = await this.ask(2055);
    if (!reply) return;
    this.take(reply);
    const [friend] = reply.friend;
    if (friend && (await this.isWelcome(friend))) {
      const answer = await askTile(this.board, {
        ActionId: 2056,
        FriendId: friend.UserId,
        Id: this.board._curId,
      });
      if (!answer) return;
      this.board.status.commonStateUpdate(answer);
      if (!(await this.tell(answer))) return;
    }
    this.board.endEvent();
  }

  /** Shows somebody. Answers whether the player wants to be his friend. */
  private isWelcome(friend: RivalRecord): Promise<boolean> {
    KovData.panelLoadFunc(this, 'prefabs/userInfomationBox', 'initData', friend);
    return new Promise((answer, fail) => {
      KovData.panelLoadFunc(this, 'prefabs/userInfomationBox', 'setCloseFunc', () => answer(false));
      KovData.panelLoadFunc(this, 'prefabs/userInfomationBox', 'set_click_btn', () => answer(true)).catch(
        fail,
      );
    });
  }

  private async revive(): Promise<void> {
    const fallen = await this.ask(2097);
    if (!fallen) return;
    const path = 'prefabs/copyChooseMonsterBox';
    let MonsterId: number | undefined;
    if (fallen.Items?.length) {
      KovData.panelLoadFunc(
        this,
        path,
        'setTitle',
        phrase(['复活一只怪物', '復活一隻怪物', 'Revive a monster']),
      );
      MonsterId = (
        await KovData.panelLoadFunc(this, path, 'initData', fallen.Items as CopyMonsterEntry[], false)
      )?.Id;
    }
    const reply = await this.ask(2093, { MonsterId });
    if (!reply) return;
    this.take(reply);
    if (await this.tell(reply)) this.board.endEvent();
  }

  /** The figure goes on while the player still chooses whom to invite. */
  private async camp(): Promise<void> {
    const reply = await this.ask(2120);
    if (!reply) return;
    const path = 'prefabs/adventureCampBox';
    KovData.panelLoadFunc(this, path, 'initData', reply.Items);
    KovData.panelLoadFunc(this, path, 'set_add_func', (FriendList) => {
      Scut.send({ ActionId: 2122, FriendList });
    });
    this.board.endEvent();
    this.board.status.commonStateUpdate(reply);
  }

  private async answer(): Promise<void> {
    const given = await KovData.panelLoadFunc(this, 'prefabs/questionBox', 'initData');
    const answer = given ? { AnswerId: given.question, Options: given.answer } : {};
    const hear = (data: unknown): void => this.showElsewhere(data as TileReply);
    const reply = (await this.ask(2157, answer, hear)) as TileReply | null;
    if (!reply) return;
    this.take(reply);
    if (given) await this.prompt(judge(given.answer, reply.GetGoods), phrase(['答题', '答題', 'Quiz']));
    this.board.endEvent();
  }

  /** The steps that are left come first. */
  private async winRoll(): Promise<void> {
    const reply = await this.ask(2044);
    if (!reply) return;
    this.take(reply);
    CommonData._copyFreeRoll = true;
    this.board.endEvent();
  }

  private async changeBoard(): Promise<void> {
    const reply = (await this.ask(2159)) as TileReply | null;
    if (!reply) return;
    this.take(reply);
    if (!(await this.tell(reply))) return;
    this.board.endEvent({ isLeaving: true });
    this.board.reload();
  }

  private ask<Action extends Parameters<typeof askTile>[1]['ActionId']>(
    ActionId: Action,
    more: Record<string, string | number | undefined> = {},
    hear?: (data: GameReplies[Action]) => void,
  ) {
    return askTile<Action>(this.board, { ActionId, ...placeOf(this.board), ...more }, hear);
  }

  /** What a tile has given to a player who has left the board meanwhile. Wrong answers in a quiz cost something. */
  private readonly showElsewhere = ({ GetGoods = [] }: TileReply): void => {
    celebrateElsewhere(
      this,
      GetGoods.filter(({ Count = 1 }) => Count > 0),
    );
  };

  private take(reply: TileReply): void {
    this.board.markTile();
    this.board.status.commonStateUpdate(reply);
  }

  /**
   * Tells what a tile has done. Where the player was asked before he knows already: there the event ends at once, and
   * nothing is to follow.
   */
  private async tell({ UserGet = [] }: TileReply): Promise<boolean> {
    const { tile } = this.board;
    if (!tile || tables.GridInfoData[tile.data.picid]?.canSel === 1) {
      this.board.endEvent();
      return false;
    }
    const text = CommonData.getCopyGridStr(tile.data.Id, ...UserGet);
    if (text !== '') await this.prompt(text, CommonData.set_lg_func(tile.data.NameId));
    return true;
  }

  private prompt(text: string, title: string): Promise<void> {
    const path = 'prefabs/PromptBox';
    KovData.panelLoadFunc(this, path, 'AccordingContent', 2);
    KovData.panelLoadFunc(this, path, 'textType', 9, text, title);
    return new Promise((read, fail) => {
      KovData.panelLoadFunc(this, path, 'set_cancel_func', read).catch(fail);
    });
  }
}

/** What an answer has brought. */
function judge(answer: string, goods: RewardEntry[] = []): string {
  const [prize] = goods;
  if (!prize) return phrase(['很遗憾，回答错误', '很遺憾，回答錯誤', 'Sorry, that is wrong']);
  const { Id, Count = 1 } = prize;
  const name = CommonData.set_lg_func(tables.PropsItemsData[Id]?.NameId ?? 0);
  const amount = CommonData.replaceStr(phrase(['{0}{1}', '{0}{1}', '{0} {1}']), Math.abs(Count), name);
  const coloured = (color: string) => `<color=${color}>${amount}</c>`;
  if (answer === RIGHT_ANSWER) {
    const text = phrase([
      '恭喜你！回答正确，获得{0}',
      '恭喜你！回答正確，獲得{0}',
      'Well done, that is right! You get {0}',
    ]);
    return CommonData.replaceStr(text, coloured('green'));
  }
  const text =
    Count > 0
      ? phrase(['恭喜你！获得{0}', '恭喜你！獲得{0}', 'Well done! You get {0}'])
      : phrase(['很遗憾！你损失{0}', '很遺憾！你損失{0}', 'Sorry! You lose {0}']);
  return CommonData.replaceStr(text, coloured(Count > 0 ? 'green' : 'red'));
}
