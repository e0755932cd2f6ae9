import { bringNews, Component, type Node } from '#engine';
import { AudioMng } from '../../core/AudioMng';
import { CommonData } from '../../core/CommonData';
import { Latest } from '../../core/common/Latest';
import { lookAgain } from '../../core/common/look-again';
import { OneAtATime } from '../../core/common/OneAtATime';
import { Scut } from '../../core/net/Scut';
import type { GameReplies, PlayerRecord, RequestRecord } from '../../core/records';
import { toast } from '../../core/toast';
import type { playerInfomationForGround } from '../../ui/UIControls/playerInfomationForGround';
import type { GPItem, GroupBasicData, LegionHelpList, LegionReply } from '../records';
import { needsHelp } from './help/HelpRightItem';
import type { LegionHelp } from './help/LegionHelp';
import type { joinLegion } from './joining/joinLegion';
import type { btMsgLayer } from './lists/btMsgLayer';
import type { memberLayer } from './lists/memberLayer';
import type { mainLegion } from './main/mainLegion';
import type { taskScene } from './tasks/taskScene';
import type { techScene } from './techs/techScene';

/** After these it is open whether the player has a legion, when no good reply came. */
const changesOfPlace = [2102, 2105, 2108, 2109];

/**
 * The legion's home. Its panels ask for what the player does there; all replies come here, and go to the panels that
 * show them. Others can take him in or throw him out at any time, so what replies tell of him decides between the list
 * of legions and the panel of his own.
 */
export class NewLegionScene extends Component {
  joinLegion!: joinLegion;
  mainLegion!: mainLegion;
  btMsgLayer!: btMsgLayer;
  techScene!: techScene;
  taskScene!: taskScene;
  memberLayer!: memberLayer;
  LegionHelp!: LegionHelp;
  /** Darkens what lies behind the techs, the tasks and the help. */
  blackBg!: Node;
  headBar!: playerInfomationForGround;

  /** The player as he came in, or as the list of legions has told of him since. */
  _UserData: PlayerRecord | null = null;

  /** Of the list of legions and the player's own, what was asked for last is what he needs. */
  private readonly fillings = new Latest();
  private readonly openings = new OneAtATime();

  override onLoad(): void {
    AudioMng.running.playBigOpen();
    this.hearOutside();
    this.hearInside();
    this.hearFailures();
    this.joinLegion.setEnterFunc((legion) => this.enter(legion));
    this.mainLegion.onBossDue = () => this.lookAgain();
    this._UserData = CommonData.getPlayerInfo();
    this.headBar.initData(this._UserData ?? undefined);
    if (this._UserData?.GroupId) this.enter(this._UserData.GroupId);
    else {
      this.showList();
      this.askList();
    }
  }

  /** However one of the three closes, the darkness goes with it. */
  override update(): void {
    this.blackBg.active = this.darkened.some(({ node }) => node.active);
  }

  private get darkened(): Component[] {
    return [this.techScene, this.taskScene, this.LegionHelp];
  }

  onClickTech(): void {
    this.open(2171, this.techScene, (techs, legion) => this.techScene.initData(legion, techs));
  }

  onClickTask(): void {
    this.open(2177, this.taskScene, (activity, legion) => this.taskScene.initData(activity, legion));
  }

  private open<Action extends 2171 | 2177>(
    action: Action,
    { node }: Component,
    use: (data: GameReplies[Action], legion: GroupBasicData) => void,
  ): void {
    if (!this.mainLegion._data) return;
    AudioMng.running.playButton();
    this.openings.run(() =>
      this.askInside(action, (data, legion) => {
        node.active = true;
        use(data, legion);
      }),
    );
  }

  onClickBack(): void {
    const { techScene, taskScene, memberLayer, LegionHelp } = this;
    // On a slow line two can open at once: the one in front closes first.
    const open = [LegionHelp, taskScene, techScene, memberLayer].find(({ node }) => node.active);
    if (open) {
      open.node.active = false;
      // A double tap leads back by one step.
      bringNews(this.node);
      if (open === memberLayer) {
        this.mainLegion.node.active = true;
        // The list may have told of another leader than this panel does.
        this.lookAgain();
      }
      return;
    }
    const way = this._UserData?.GroupId ? CommonData.goBackSceneName() : 'Home_tribal_scene';
    CommonData.onNewShowNextScene(way, false);
  }

  // Where the player belongs

  private get isInside(): boolean {
    return !this.joinLegion.node.active;
  }

  private enter(legion: number): void {
    this.showOwn();
    this.askLegion(legion);
  }

  /** Leads him into the legion that he has joined. Where the answer leaves him out, the list tells whether he has. */
  private follow(player: PlayerRecord): void {
    if (player.GroupId) this.enter(player.GroupId);
    else if (Scut.isLeftOut(player)) this.askList(true);
  }

  private showOwn(): void {
    this.fillings.forget();
    this.joinLegion.node.active = false;
    this.mainLegion.node.active = true;
  }

  private showList(): void {
    const { mainLegion, memberLayer, btMsgLayer } = this;
    for (const { node } of [mainLegion, memberLayer, btMsgLayer, ...this.darkened]) node.active = false;
    mainLegion.forget();
    this.joinLegion.node.active = true;
  }

  /** The player has left. The next reply must not be taken for the news that others have thrown him out. */
  private forgetLegion(): void {
    const player = CommonData.getPlayerInfo();
    if (player) player.GroupId = 0;
    CommonData._GroupId = 0;
    this.showList();
  }

  private askList(staysInPlace = false): void {
    this.fill({ ActionId: 2103 }, (list) => {
      this._UserData = list.Player;
      const { GroupId } = list.Player;
      if (GroupId) {
        // His place there may be another one than he knows.
        if (!this.isInside) this.showOwn();
        this.askLegion(GroupId, true);
        return;
      }
      if (this.isInside) this.forgetLegion();
      this.joinLegion.initData(list, false, staysInPlace);
    });
  }

  /** After a refusal the list tells whether he still has a legion, unless it has just told so: `isSure`. */
  private async askLegion(GroupId: number, isSure = false): Promise<void> {
    const isRefused = await this.fill({ ActionId: 2106, GroupId }, (legion) => this.takeLegion(legion));
    if (isRefused && !isSure) this.askList();
  }

  private lookAgain(): void {
    const GroupId = CommonData.getPlayerInfo()?.GroupId ?? 0;
    const known = () => this.mainLegion._data;
    lookAgain(this, { ActionId: 2106, GroupId }, known, (legion) => this.takeLegion(legion));
  }

  private takeLegion(legion: LegionReply): void {
    if (legion.Player.GroupId) this.showLegion(legion);
    else {
      // He hears now that he was thrown out.
      this.headBar.initData(legion.Player);
      this.showList();
      this.askList();
    }
  }

  /** Asks for what one of the two main panels shows. Tells whether it was refused. */
  private async fill<Action extends 2103 | 2106>(
    request: RequestRecord<Action>,
    use: (data: GameReplies[Action]) => void,
  ): Promise<boolean> {
    const isNewest = this.fillings.begin();
    const isWanted = (): boolean => this.exists && isNewest();
    const { ErrorCode } = await Scut.send(request, (data) => {
      if (isWanted()) use(data);
    });
    return ErrorCode !== 0 && isWanted();
  }

  /** Shows what the server tells of the player's legion. */
  private showLegion(legion: LegionReply): void {
    this.mainLegion.initData(legion);
    this.headBar.initData(legion.Player);
  }

  // Replies. Late ones for a panel that the player has left for good are of no use.

  private hearOutside(): void {
    const hear = <Action extends keyof GameReplies & number>(
      action: Action,
      use: (data: GameReplies[Action]) => void,
    ): void => Scut.events.add(action, (data) => !this.isInside && use(data));

    hear(2102, (legion) => {
      this.showOwn();
      this.showLegion(legion);
    });
    hear(2104, (list) => {
      this.joinLegion.initData(list, true);
      this.follow(list.Player);
    });
    hear(2105, (list) => {
      this.joinLegion.reflashData(list);
      this.follow(list.Player);
    });
    hear(2109, (list) => {
      if (!('GroupItem' in list)) return;
      this.joinLegion.reflashData(list);
      this.headBar.initData(list.Player);
      this.follow(list.Player);
    });
  }

  private hearInside(): void {
    const { mainLegion, memberLayer, techScene, btMsgLayer } = this;
    const hear = <Action extends keyof GameReplies & number>(
      action: Action,
      use: (data: GameReplies[Action], legion: GroupBasicData) => void,
    ): void => Scut.events.add(action, (data) => mainLegion._data && use(data, mainLegion._data));

    hear(2108, () => {
      this.forgetLegion();
      this.askList();
    });
    hear(2107, ({ GPItem }, legion) => {
      mainLegion.node.active = false;
      memberLayer.node.active = true;
      this.showMembers(GPItem, legion);
    });
    hear(2110, ({ GroupBasicData, GPItem }, legion) => {
      const now = GroupBasicData ?? legion;
      mainLegion.initData(now);
      if (memberLayer.node.active) this.showMembers(GPItem, now);
    });
    hear(2111, (applications, legion) => {
      mainLegion.initCheckApplyData(applications);
      // Another leader may have dealt with them all.
      mainLegion.initData({ ...legion, ApplyRed: applications.GAItem.length > 0 });
      this.headBar.initData(applications.Player);
    });
    hear(2112, (applications) => {
      if (mainLegion.checkApplyLayer.node.active) mainLegion.initCheckApplyData(applications);
      this.headBar.initData(applications.Player);
      this.askLegion(applications.Player.GroupId);
    });
    for (const action of [2114, 2115, 2170] as const) hear(action, (legion) => this.showLegion(legion));
    hear(2116, (legion) => {
      mainLegion.changeNameLayer.node.active = false;
      this.showLegion(legion);
    });
    hear(2174, (techs, legion) => {
      if (techScene.node.active) techScene.initData(legion, techs);
    });
    hear(2175, (donation) => {
      mainLegion.initData(donation.GroupBasicData);
      if (techScene.node.active) techScene.initData(donation.GroupBasicData, donation, donation.Type);
      this.headBar.initData(donation.Player);
    });
    hear(2173, ({ Items }) => {
      btMsgLayer.node.active = true;
      btMsgLayer.initData(Items);
    });
    hear(2176, ({ Items }) => mainLegion.updateViewContriData(Items));
    hear(2245, (help) => {
      this.LegionHelp.node.active = true;
      this.showHelp(help);
    });
    hear(2247, () => this.refill(2245, this.LegionHelp, (help) => this.showHelp(help)));
  }

  /** The list tells of the player, too: somebody may have given him another rank. */
  private showMembers(members: readonly GPItem[], legion: GroupBasicData): void {
    const Role = members.find(({ UserId }) => UserId === CommonData._UserId)?.Role ?? legion.Role;
    if (Role !== legion.Role) this.mainLegion.initData({ ...legion, Role });
    this.memberLayer.initData(members, Role);
  }

  /** The main panel's dot goes out when nobody waits for the player any more. */
  private showHelp(help: LegionHelpList): void {
    const { _data } = this.mainLegion;
    this.LegionHelp.initData(help);
    if (_data) this.mainLegion.initData({ ..._data, HelpRed: help.Items.some(needsHelp) });
  }

  /** Brings a list up to date that the player still looks at. */
  private refill<Action extends 2107 | 2111 | 2171 | 2177 | 2245>(
    action: Action,
    { node }: Component,
    use: (data: GameReplies[Action], legion: GroupBasicData) => void,
  ): void {
    if (!node.active) return;
    this.askInside(action, (data, legion) => {
      if (node.active) use(data, legion);
    });
  }

  /** The answer is of no use to a player who has left his legion meanwhile. */
  private askInside<Action extends 2107 | 2111 | 2171 | 2177 | 2245>(
    action: Action,
    use: (data: GameReplies[Action], legion: GroupBasicData) => void,
  ): Promise<unknown> {
    return Scut.send<Action>({ ActionId: action }, (data) => {
      const { _data } = this.mainLegion;
      if (_data) use(data, _data);
    });
  }

  private hearFailures(): void {
    Scut.events.addErrorShow((_code, why, _data, action) => {
      toast(this, why);
      this.checkPlace(action);
      this.checkAfter(action);
    }, this);
  }

  /** A member who is refused something may have been sent away, or may no longer have the right to it. */
  private checkPlace(refused: number): void {
    const { mainLegion } = this;
    if (!mainLegion._data || changesOfPlace.includes(refused) || refused === 2103 || refused === 2106) return;
    this.askLegion(CommonData.getPlayerInfo()?.GroupId ?? 0);
    if (refused === 2111) mainLegion.checkApplyLayer.node.active = false;
  }

  /** What a refused request was about may have changed. */
  private checkAfter(action: number): void {
    const { mainLegion, memberLayer, techScene, taskScene } = this;
    if (changesOfPlace.includes(action)) this.askList(true);
    if (action === 2110)
      this.refill(2107, memberLayer, ({ GPItem }, legion) => this.showMembers(GPItem, legion));
    if (action === 2112) {
      this.refill(2111, mainLegion.checkApplyLayer, (reply) => mainLegion.initCheckApplyData(reply));
    }
    if (action === 2175) this.refill(2171, techScene, (techs) => techScene.refresh(techs));
    if (action === 2178)
      this.refill(2177, taskScene, (activity, legion) => taskScene.initData(activity, legion));
    if (action === 2247) this.refill(2245, this.LegionHelp, (help) => this.showHelp(help));
  }
}
