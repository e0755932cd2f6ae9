import {
  type Button,
  clock,
  contains,
  type EditBox,
  isSceneEnding,
  type Label,
  type TextKey,
  type Touch,
} from '#engine';
import { AudioMng } from '../../../core/AudioMng';
import { ask, tell } from '../../../core/ask';
import { CommonData } from '../../../core/CommonData';
import type { loadNode } from '../../../core/common/loadNode';
import { OneAtATime } from '../../../core/common/OneAtATime';
import { Scut } from '../../../core/net/Scut';
import type { RequestRecord } from '../../../core/records';
import { toast } from '../../../core/toast';
import { phrase } from '../../../texts/phrases';
import { ListBox } from '../../../ui/lists/ListBox';
import type { GPItem } from '../../records';
import { asMember } from '../catch-up';
import { OlderRole } from '../roles';
import { introduce } from './introduce';
import type { jtcySelectBox } from './jtcySelectBox';
import type { jtMemberItem, MemberEntry } from './jtMemberItem';

/** The members, and the server time at which all this was so. */
interface MemberReply {
  GPItem: readonly GPItem[];
  TimeStamp: number;
}

type Deed = 'look' | 'kick' | 'crown';

const CAPTIONS: Record<Deed, TextKey> = {
  look: 'associationScene.ckxx',
  kick: 'associationScene.ticbt',
  crown: 'associationScene.zr',
};

/** What members can do with each other. */
const RIGHTS: Record<number, readonly Deed[]> = {
  [OlderRole.member]: ['look'],
  [OlderRole.deputy]: ['look', 'kick'],
  [OlderRole.leader]: ['look', 'kick', 'crown'],
  [OlderRole.elite]: ['look'],
};

/** How long the player reads that he has left, in seconds. */
const FAREWELL = 0.5;

/** The members of the legion, what the player can do with them, and his way out. */
export class LegionMembers extends ListBox<MemberEntry> {
  /** Leaves the legion; a leader disbands it. */
  quitButton!: Button;
  buttonLabel!: Label;
  /** The name that the player looks for. */
  editBox!: EditBox;
  loadNode!: loadNode;

  private members: readonly MemberEntry[] = [];
  private userRole: number = OlderRole.member;
  /** The menu is open beside him. */
  private clickItem: MemberEntry | null = null;
  private isFiltered = false;
  private readonly deeds = new OneAtATime();

  override onLoad(): void {
    super.onLoad();
    this.editBox.end.push(() => this.editingEnd());
    Scut.events.add(2107, (reply) => {
      const before = this.userRole;
      this.fill(reply);
      // The page behind has other buttons for another role.
      if (this.userRole !== before) Scut.send({ ActionId: 2106 });
    });
    Scut.events.add(2109, (reply) => {
      if ('GPItem' in reply) this.change(reply);
    });
    Scut.events.add(2110, (reply) => this.change(reply));
    Scut.events.add(2108, () => this.goHome());
  }

  override onDisable(): void {
    super.onDisable();
    if (!isSceneEnding()) this.isOpenBox();
  }

  open_legionMember(): void {
    this.members = [];
    this.initData([]);
    this.quitButton.interactable = false;
    asMember(this, Scut.send({ ActionId: 2107 }));
  }

  /** What the way out means depends on the player's role, so it rests until that is known. */
  private fill({ GPItem, TimeStamp }: MemberReply): void {
    this.members = GPItem.map((member) => ({ ...member, TimeStamp, isSelect: false }));
    const own = this.members.find(isSelf);
    this.userRole = own?.Role ?? OlderRole.member;
    this.buttonLabel.text = phrase(this.isLeader ? 'associationScene.jsbt' : 'associationScene.tcbt');
    this.quitButton.interactable = own !== undefined;
    this.editBox.text = '';
    this.isFiltered = false;
    this.reloadData(this.members);
  }

  /** Somebody has gone, or leads from now on. */
  private change(reply: MemberReply): void {
    this.isOpenBox();
    this.fill(reply);
    Scut.send({ ActionId: 2106 });
  }

  private get isLeader(): boolean {
    return this.userRole === OlderRole.leader;
  }

  // What can be done with a member

  openjctyBox({ data: member, node }: jtMemberItem, { x }: Touch): void {
    AudioMng.running.playButton();
    if (member.isSelect) return;
    if (isSelf(member)) {
      toast(this, phrase('associationScene.wfcz'));
      return;
    }
    const deeds = RIGHTS[this.userRole] ?? RIGHTS[OlderRole.member]!;
    this.scrollView.stop();
    this.select(member);
    this.menu.initData(
      deeds.map((deed) => phrase(CAPTIONS[deed])),
      deeds.map((deed) => () => this.choose(deed, member)),
    );
    this.menu.set_listening_func((touch) => this.followTouch(touch));
    this.menu.set_loaction(x, node.toWorld().y);
  }

  /** Closes the menu. */
  isOpenBox(): void {
    if (!this.clickItem) return;
    this.select(null);
    this.menu.node.active = false;
  }

  private get menu(): jtcySelectBox {
    return this.loadNode._set_load_node_func('jtcySelectBox')!.need<jtcySelectBox>('jtcySelectBox');
  }

  /** The list can be moved under the menu, which is gone when the finger leaves. */
  private followTouch(touch: Touch): void {
    const list = this.scrollView.node;
    if (touch.kind !== 'touchStart' || contains(list.worldBox, touch.x, touch.y)) touch.giveTo(list);
    if (touch.kind === 'touchEnd') this.isOpenBox();
  }

  private select(member: MemberEntry | null): void {
    if (this.clickItem) this.clickItem.isSelect = false;
    if (member) member.isSelect = true;
    this.clickItem = member;
    this.reloadData(this.currenArray);
  }

  private choose(deed: Deed, { UserId, Name }: MemberEntry): void {
    AudioMng.running.playButton();
    this.isOpenBox();
    if (deed === 'look') introduce(this, UserId);
    else if (deed === 'kick') {
      const question = phrase('associationScene.sfbwj') + Name + phrase('associationScene.]tcbt');
      this.askFor(question, { ActionId: 2110, Id: UserId });
    } else {
      const question = phrase('associationScene.ts1') + Name + phrase('associationScene.ts2');
      this.askFor(question, { ActionId: 2109, Id: UserId });
    }
  }

  private askFor(question: string, request: RequestRecord<2108 | 2109 | 2110>): void {
    ask(this, question, () => this.deeds.run(() => this.act(request)));
  }

  private async act(request: RequestRecord<2108 | 2109 | 2110>): Promise<void> {
    const { ErrorCode } = await Scut.send(request);
    // It may be done, with only the answer lost, or the list is out of date.
    if (ErrorCode !== 0 && this.exists) asMember(this, Scut.send({ ActionId: 2107 }));
  }

  // The player leaves

  click_dissolution_btn(): void {
    AudioMng.running.playButton();
    if (!this.isLeader) {
      this.askFor(phrase('associationScene.ts7'), { ActionId: 2108, Id: CommonData._UserId });
    } else if (this.members.length > 1) tell(this, phrase('associationScene.ts5'), () => {});
    else this.askFor(phrase('associationScene.ts6'), { ActionId: 2108 });
  }

  private async goHome(): Promise<void> {
    toast(this, phrase('associationScene.tcbtcg'));
    await clock.wait(FAREWELL);
    if (this.exists) CommonData.openScene('Home_tribal_scene');
  }

  // Search

  /** The text is an expression: "^A" finds names that begin with an A. */
  click_search_btn(): void {
    AudioMng.running.playButton();
    const pattern = expression(this.editBox.text);
    if (!pattern) return;
    this.isFiltered = true;
    this.scrollView.scrollToTop();
    this.reloadData(this.members.filter(({ Name }) => pattern.test(Name)));
  }

  /** Without a text all members are there again. */
  private editingEnd(): void {
    if (!this.isFiltered || this.editBox.text !== '') return;
    this.isFiltered = false;
    this.reloadData(this.members);
  }
}

function isSelf({ UserId }: MemberEntry): boolean {
  return UserId === CommonData._UserId;
}

function expression(text: string): RegExp | null {
  if (text === '') return null;
  try {
    return new RegExp(text);
  } catch {
    // Not finished yet, as a bracket that is still open.
    return null;
  }
}
