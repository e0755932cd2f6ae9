import { clock, type Label, log, type Node, type Prefab, scenes, store, type Toggle } from '#engine';
import { AudioMng } from '../core/AudioMng';
import { CommonData } from '../core/CommonData';
import { OneAtATime } from '../core/common/OneAtATime';
import { KovData } from '../core/KovData';
import { Scut } from '../core/net/Scut';
import { Scut2 } from '../core/net/Scut2';
import { forgetPlayer } from '../core/player-state';
import type { EnterServerReply, LoginReply, ServerItem } from '../core/records';
import { AnySDK } from '../core/SDKs/AnySDK';
import { apkSDK, StoreChannel } from '../core/SDKs/apkSDK';
import { whenTablesAreLoaded } from '../core/tables/tables';
import { toast } from '../core/toast';
import { tutorial } from '../core/tutorial';
import type { TextKey } from '../texts';
import { phrase } from '../texts/phrases';
import { LayerCommon } from '../ui/boxes/LayerCommon';
import type { fourBG } from './fourBG';
import { selectSer as SelectSer } from './selectSer';

/** 1 when the player has agreed to the privacy policy. */
const CONSENT = 'autoUserAgreement';
const TEST_SERVER = 999;
/** For the word that the player is in, before the role creation comes. */
const SECONDS_TO_READ = 1;

/** The tabs of the server list. */
const MINE = 1;
const RECOMMENDED = 2;
const ALL = 3;

/** Lets the player choose one of the game's servers, and enters it. */
export class thirdBG extends LayerCommon {
  /** The list of servers, a popup. */
  serviceBg!: Node;
  selectSer!: Prefab;
  serverLabel!: Label;
  content!: Node;
  /** Holds the tabs. */
  layout!: Node;
  togg!: Toggle;
  /** Shows the privacy policy. */
  webview!: Node;

  private serverItem: ServerItem[] = [];
  private myServer: number[] = [];
  private token = '';
  private clickIndex = 0;
  private serverId = 0;
  /** A second session would end the first one, and the player would have to log in again. */
  private readonly ways = new OneAtATime();

  override onLoad(): void {
    super.onLoad();
    Scut.events.add(1016, (reply) => this.onEntered(reply));
    const { QD } = apkSDK.ins;
    // The other stores have a place of their own for that.
    this.node.at('switchButton').active = QD === null || QD === StoreChannel.QUICK;
    if (store.get(CONSENT) === null) store.set(CONSENT, '0');
    this.togg.on = Number(store.get(CONSENT)) !== 0;
  }

  // What a login has brought

  get_serverItem({ ServerItem, MyServer, Token }: LoginReply): void {
    // Where a store logs in once more on the way into a game, the player chooses again.
    Scut.leave();
    this.serverItem = ServerItem;
    this.myServer = this.bindindMyServer(MyServer);
    this.token = Token;
    this.clickIndex = 0;
  }

  /** Players without a server of their own are shown the first one. */
  bindindMyServer(ids: number[]): number[] {
    const known = ids.filter((id) => this.serverItem.some((server) => server.ServerId === id));
    const first = this.serverItem.slice(0, 1).map((server) => server.ServerId);
    return known.length > 0 ? known : first;
  }

  choose_lastLogin_func(last: number, list: ServerItem[]): void {
    const server = list.find(({ ServerId }) => ServerId === last) ?? list.at(-1);
    if (server) this.choose(server);
    else this.serverLabel.text = phrase('AutoTrans.D3d3bb18');
  }

  private choose({ ServerId, ServerName, ServerUrl }: ServerItem): void {
    this.serverLabel.text = ServerName;
    Scut.setUrl(ServerUrl);
    this.serverId = ServerId;
  }

  // The server list

  click_change_service(): void {
    AudioMng.running.playButton();
    this.serviceBg.active = true;
    this.click_myServer_Button();
  }

  click_myServer_Button(): void {
    const mine = this.myServer.flatMap(
      (id) => this.serverItem.find((server) => server.ServerId === id) ?? [],
    );
    this.showTab(MINE, mine);
  }

  click_tuijianServer_Button(): void {
    this.showTab(RECOMMENDED, []);
  }

  click_oneForTen_Button(): void {
    const listed = this.serverItem.filter(
      ({ ServerId }) => ServerId !== TEST_SERVER || CommonData.getIsInTest(),
    );
    this.showTab(ALL, listed);
  }

  private showTab(tab: number, servers: ServerItem[]): void {
    AudioMng.running.playButton();
    if (tab === this.clickIndex) return;
    this.clickIndex = tab;
    for (const [index, one] of this.layout.children.entries()) {
      one.at('sp1').active = index !== tab - 1;
      one.at('sp2').active = index === tab - 1;
    }
    this.content.destroyChildren();
    for (const server of servers) this.addServer(server);
  }

  private addServer(server: ServerItem): void {
    const node = this.selectSer.create();
    const item = node.need(SelectSer);
    item.init(server);
    item.set_finish_fun((chosen) => this.choose_server_func(chosen));
    this.content.add(node);
  }

  choose_server_func(server: ServerItem): void {
    this.close_Btn();
    // On the way into a game, its session would go on with another server, which does not know it.
    this.ways.run(async () => this.choose(server));
  }

  close_Btn(): void {
    AudioMng.running.playButton();
    this.serviceBg.active = false;
  }

  // Consent

  onClickToggle(): void {
    store.set(CONSENT, this.togg.on ? '1' : '0');
  }

  onClickUserAgreement(): void {
    this.webview.active = true;
  }

  onClickAgreement(): void {
    KovData.panelLoadFunc(this, 'prefabs/userAgreement', 'initData');
  }

  // Ways out

  change_ID_func(): void {
    AudioMng.running.playButton();
    // On the way into a game, the reply would lead into that of the account that was left.
    this.ways.run(async () => {
      this.node.active = false;
      this.serverId = 0;
      Scut.leave();
      apkSDK.ins.switchLogin();
    });
  }

  async open_game_Btn(): Promise<void> {
    AudioMng.running.playButton();
    CommonData._ServerId = this.serverId;
    await this.ways.run(async () => {
      const { token } = this;
      const obstacle = await this.findObstacle();
      // A store may have logged in once more, or changed accounts, while the tables were on their way.
      if (!this.exists || token !== this.token) return;
      if (obstacle) toast(this, phrase(obstacle));
      else await this.enter();
    });
  }

  /** Why no server can be entered now. */
  private async findObstacle(): Promise<TextKey | null> {
    if (!this.togg.on) return 'AutoTrans.D4016017';
    if (this.serverItem.length === 0) return 'AutoTrans.D4016009';
    try {
      await whenTablesAreLoaded();
      return null;
    } catch (error) {
      log.error(error);
      return 'AutoTrans.D4016019';
    }
  }

  private async enter(): Promise<void> {
    Scut.leave();
    const { ErrorCode } = await Scut.send({
      ActionId: 1016,
      Token: this.token,
      ServerId: this.serverId,
      QDId: apkSDK.ins.QD,
      DeviceType: CommonData.getDeviceType(),
    });
    // The next panel or scene is on its way.
    if (ErrorCode === 0) await clock.wait(SECONDS_TO_READ);
  }

  private onEntered({ UserId, SessionId, Player, IsNeedGuid, Big, Small }: EnterServerReply): void {
    if (!UserId || !SessionId) throw new Error('the server has let nobody in');
    Scut.Params.bind(UserId, SessionId);
    Scut2.leave();
    beginAnew(UserId === CommonData._UserId);
    if (Player) CommonData.onShowNextScene('Home_tribal_scene');
    else {
      toast(this, phrase('LogRegister.ts4'));
      this.after(SECONDS_TO_READ, this.openRoleCreation);
    }
    AnySDK.registPushId();
    CommonData._isNeedGuid = Boolean(IsNeedGuid);
    CommonData.updateGuid(IsNeedGuid ? Big : 50, IsNeedGuid ? Small : 1);
    CommonData._UserId = UserId;
    tutorial()?.startBySection(CommonData._guidBig, CommonData._guidSmall, IsNeedGuid);
  }

  private openRoleCreation(): void {
    this.node.active = false;
    const panel = scenes.running.at('Canvas/fourBG');
    panel.active = true;
    panel.need<fourBG>('fourBG').get_serverId_func(this.serverId);
  }
}

/** Whose session ended on a board walks on when he comes back. */
function beginAnew(isSamePlayer: boolean): void {
  const { _copyLeftStep, _copyOfSteps, _copyFreeRoll } = CommonData;
  forgetPlayer();
  if (isSamePlayer) Object.assign(CommonData, { _copyLeftStep, _copyOfSteps, _copyFreeRoll });
}
