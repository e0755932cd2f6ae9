import type { EditBox, Label, Node, RichText, Toggle, ToggleGroup } from '#engine';
import { CommonData } from '../../../core/CommonData';
import { Latest } from '../../../core/common/Latest';
import { DOUBLE_TAP, OneAtATime } from '../../../core/common/OneAtATime';
import { Scut } from '../../../core/net/Scut';
import type { CandidatesReply, FriendCandidate, GameReplies, ReplyRecord } from '../../../core/records';
import { toast } from '../../../core/toast';
import { phrase } from '../../../texts/phrases';
import { LayerCommon } from '../../../ui/boxes/LayerCommon';
import type { infScrollView } from '../../../ui/lists/infScrollView';
import type { friendMain } from '../friendMain';
import { Tab } from '../tabs';
import { friendAddItem } from './friendAddItem';

/** Those who ask to be friends, and players whom one can ask. */
const Page = { requests: 0, strangers: 1 } as const;

type Page = (typeof Page)[keyof typeof Page];

const TITLES = ['AutoTrans.3db9440', 'prefab.tjhy'] as const;
const NOBODY = ['AutoTrans.3db9428', ['没有找到合适的人', '沒有找到合適的人', 'Nobody was found']] as const;

/** Finds the player friends. */
export class friendAddLayer extends LayerCommon {
  selectLayer1!: ToggleGroup;
  titleName!: Label;
  /** How many friends the player has, and his id. */
  richText1!: RichText;
  richText2!: RichText;
  scrollView!: infScrollView<FriendCandidate>;
  nobody!: Label;
  /** What there is to do with the requests, and with strangers. */
  btnNode1!: Node;
  btnNode2!: Node;
  edBox!: EditBox;
  main!: friendMain;

  private page: Page = Page.requests;
  /** The tab of the scene that is to be asked for when the window closes: it lacks what has happened here. */
  private outdated: Tab | null = null;
  private readonly asking = new Latest();
  /** By then the same buttons belong to the next one. */
  private readonly answers = new OneAtATime(DOUBLE_TAP);

  override onLoad(): void {
    super.onLoad();
    this.scrollView.setItemUpdateFunc((row, _index, candidate) => {
      const item = row.need(friendAddItem);
      item.layer = this;
      item.initData(candidate, this.page === Page.requests);
    });
  }

  /** Opens with the requests. */
  open(): void {
    this.fill(Page.requests, Scut.ask({ ActionId: 2046 }));
  }

  onClickBackSelect(_toggle: Toggle, page: string): void {
    if (Number(page) === Page.requests) this.open();
    else this.onClickChange();
  }

  onClickChange(): void {
    this.fill(Page.strangers, Scut.ask({ ActionId: 2037 }));
  }

  onClickFind(): void {
    const UserIdNickName = Scut.Utils.encodeUtf8(this.edBox.text);
    if (UserIdNickName === '') toast(this, phrase('GoodFirends.ts1'));
    else this.fill(Page.strangers, Scut.ask({ ActionId: 2063, UserIdNickName }));
  }

  onClickAllPass(): void {
    this.answer(this.scrollView.currenArray, true, Tab.friends);
  }

  onClickAllMiss(): void {
    this.answer(this.scrollView.currenArray, false);
  }

  /** Lets some become friends, or not. Then the tab of the scene that shows is out of date, or another one. */
  answer(candidates: readonly FriendCandidate[], isWelcome: boolean, outdated = this.main.shown): void {
    this.answers.run(() => this.decide(candidates, isWelcome, outdated));
  }

  private async decide(
    candidates: readonly FriendCandidate[],
    isWelcome: boolean,
    outdated: Tab | null,
  ): Promise<void> {
    const request = { Ids: idsOf(candidates), Type: isWelcome ? 1 : 0 };
    const { ErrorCode } = await this.fill(Page.requests, Scut.ask({ ActionId: 1012, ...request }));
    if (!this.exists) return;
    if (this.outdated !== Tab.friends) this.outdated = outdated;
    if (!this.node.active) this.refreshScene();
    else if (ErrorCode !== 0 && this.selectLayer1.chosen === Page.requests) this.open();
  }

  onClickAllAdd(): void {
    this.add(this.scrollView.currenArray);
  }

  /** Asks strangers to be friends. */
  async add(candidates: readonly FriendCandidate[]): Promise<void> {
    const asked = candidates.filter(({ IsApply }) => !IsApply);
    this.mark(asked, true);
    const { ErrorCode } = await Scut.ask({ ActionId: 2038, Ids: idsOf(candidates) });
    if (ErrorCode !== 0 && this.exists) this.mark(asked, false);
  }

  override onClose(): void {
    this.asking.forget();
    this.node.active = false;
    this.refreshScene();
  }

  /** Shows a reply, unless the player has turned to something else by then. */
  private async fill(page: Page, asking: Promise<ReplyRecord<GameReplies[2046]>>): Promise<ReplyRecord> {
    const isWanted = this.asking.begin();
    const reply = await asking;
    if (!this.exists || !isWanted()) return reply;
    if (reply.ErrorCode === 0) this.show(page, reply.Data as CandidatesReply);
    else this.selectLayer1.chosen = this.page;
    return reply;
  }

  private show(page: Page, { Items, FriendNum }: CandidatesReply): void {
    this.page = page;
    this.node.active = true;
    this.selectLayer1.chosen = page;
    this.titleName.text = phrase(TITLES[page]);
    this.btnNode1.active = page === Page.requests;
    this.btnNode2.active = page === Page.strangers;
    this.nobody.node.active = Items.length === 0;
    this.nobody.text = phrase(NOBODY[page]);
    this.scrollView.initItems(Items);
    this.scrollView.scrollView.scrollToTop(1);
    const limit = `/${CommonData.getConstantData('UserFriend.MaxCount')}`;
    this.richText1.text = fact(phrase(['好友数量: ', '好友數量: ', 'Friends: ']), FriendNum, limit);
    this.richText2.text = fact(phrase(['我的UID: ', '我的UID: ', 'My ID: ']), CommonData._UserId ?? 0, '');
  }

  private mark(candidates: readonly FriendCandidate[], isAsked: boolean): void {
    for (const candidate of candidates) candidate.IsApply = isAsked;
    if (this.running) this.scrollView.reload_data(this.scrollView.currenArray);
  }

  private refreshScene(): void {
    if (this.outdated !== null) this.main.open(this.outdated, false);
    this.outdated = null;
  }
}

function idsOf(candidates: readonly FriendCandidate[]): string {
  return JSON.stringify(candidates.map(({ UserId }) => UserId));
}

function fact(name: string, value: number, rest: string): string {
  const format = '<color=#464958>{0}</c><color=#ec6513>{1}</c><color=#464958>{2}</color>';
  return CommonData.replaceStr(format, name, value, rest);
}
