import {
  type Clips,
  Component,
  type EditBox,
  type Label,
  loadPrefab,
  log,
  type Node,
  platform,
  scenes,
  secrets,
  store,
} from '#engine';
import { AudioMng } from '../core/AudioMng';
import { CommonData } from '../core/CommonData';
import { loadNode } from '../core/common/loadNode';
import { KovData } from '../core/KovData';
import { Scut } from '../core/net/Scut';
import { ScutPre } from '../core/net/ScutPre';
import type { LoginReply, Notice, ServerItem } from '../core/records';
import { AnySDK } from '../core/SDKs/AnySDK';
import { apkSDK } from '../core/SDKs/apkSDK';
import { whenTablesAreLoaded } from '../core/tables/tables';
import { toast } from '../core/toast';
import { settings } from '../settings';
import type { TextKey } from '../texts';
import { phrase } from '../texts/phrases';
import type { languageBox } from './languageBox';
import { Network2 } from './Network2';
import type { OfflineNotice } from './OfflineNotice';
import type { thirdBG } from './thirdBG';

/** The logins of WeChat and the stores. */
const OTHER_LOGINS = [1008, 1009, 1010, 1012, 1015] as const;

/** The login panel. It is the first to know the player's language, and sets it for the whole game. */
export class firstBG extends Component {
  logo!: Clips;
  accountBox!: EditBox;
  passwordBox!: EditBox;
  languageLabel!: Label;
  /** What logs in with an account, and last, what logs in with the store that the app comes from. */
  allNode: Node[] = [];

  private loadNode!: loadNode;
  /** The names of the languages, each in its own words. */
  private readonly textArray = ['简体中文', '繁体中文', 'English'];

  override onLoad(): void {
    // A store may have changed accounts in the game, or on the way into it: no late reply leads in with the old one.
    Scut.leave();
    this.readLanguage();
    this.loadNode = scenes.running.at('Canvas/loadNode', loadNode);
    AudioMng.running.playloginMusic();
    this.eventHttpRegister();
    // Some apps come without WeChat. In browsers it has nobody to log in, unless a developer has named somebody.
    const { shell } = platform;
    this.node.at('weChat').active = (shell ? shell.userPlugin : settings.developer) !== null;
    this.fillIn();
    // A player who sees both reads one after the other, also when he has logged in before they come.
    const agreement = KovData.panelLoadFunc(scenes.running, 'prefabs/userAgreement', 'open').catch(() => {});
    Network2.offlineNotice((text) => agreement.then(() => this.showNotices(text)));
    this.loadHome();
  }

  /** The way home is short when its files come while the player logs in. Those that fail are loaded on the way. */
  private async loadHome(): Promise<void> {
    await whenTablesAreLoaded().catch(() => {});
    await Promise.allSettled([loadPrefab('prefabs/loading'), scenes.preload('Home_tribal_scene')]);
  }

  override onEnable(): void {
    this.playLogoAnim();
    if (apkSDK.ins.QD === null) return;
    for (const node of this.allNode) node.active = node === this.allNode.at(-1);
    apkSDK.ins.login();
  }

  playLogoAnim(): void {
    this.logo.play('logoDownAnimation');
  }

  private readLanguage(): void {
    const stored = store.get('language');
    CommonData.initLanguageFunc(stored);
    if (!stored) store.set('language', '0');
    this.showLanguage(CommonData._languageType ?? 0);
  }

  private showLanguage(language: number): void {
    this.languageLabel.text = this.textArray[language] ?? '';
  }

  /** Only a phone app that keeps the password safe has one. Browsers fill in the boxes by themselves. */
  private fillIn(): void {
    const name = store.get('UserName');
    const password = secrets.get('PassWord');
    if (!name || !password) return;
    this.accountBox.text = name;
    this.passwordBox.text = password;
  }

  private showNotices(text: string): void {
    const notices = readNotices(text);
    const board = scenes.running.find('Canvas/NoticeLayer');
    if (!this.exists || notices.length === 0 || !board) return;
    board.active = true;
    board.need<OfflineNotice>('OfflineNotice').initData(notices);
  }

  // Logins

  loginButton(): void {
    AudioMng.running.playButton();
    const account = this.accountBox.text;
    const password = this.passwordBox.text;
    const mistake = findMistake(account, password);
    if (mistake) toast(this, phrase(mistake));
    else this.sendData(account, password);
  }

  sendData(UserName: string, Pwd: string): void {
    ScutPre.send({ ActionId: 1004, UserName, Pwd, DeviceType: CommonData.getDeviceType() });
  }

  wxregisterButton(): void {
    AudioMng.running.playButton();
    if (platform.shell) AnySDK.login((id, info) => this.logInWithWeChat(id, info));
    else if (settings.developer) {
      const { ExId, OtherInfo } = settings.developer.weChat;
      this.logInWithWeChat(ExId, OtherInfo);
    }
  }

  private logInWithWeChat(ExId: string, info: string): void {
    const OtherInfo = ScutPre.Utils.encodeUtf8(info);
    ScutPre.send({ ActionId: 1008, ExId, OtherInfo, DeviceType: CommonData.getDeviceType() });
  }

  /** Opens the login of the store that the app comes from. */
  a_game_login_fun(): void {
    apkSDK.ins.login();
  }

  eventHttpRegister(): void {
    ScutPre.events.add(1004, (reply) => {
      this.onLogin(reply);
      keepAccount(reply);
    });
    for (const login of OTHER_LOGINS) ScutPre.events.add(login, (reply) => this.onLogin(reply));
  }

  private onLogin(reply: LoginReply): void {
    ScutPre.Params.bind(reply.UserId, reply.SessionId);
    CommonData._isLogin = true;
    // The player may have turned to the registration, or be in a game already where a store logs in late or once more.
    if (!this.running || Scut.Params.getUserId() > 0) return;
    // A text that is being typed would lie over the next panel.
    for (const box of [this.accountBox, this.passwordBox]) box.leave();
    const servers = this.bindindServerData(reply.ServerItem);
    const panel = scenes.running.at('Canvas/thirdBG');
    const choice = panel.need<thirdBG>('thirdBG');
    choice.get_serverItem({ ...reply, ServerItem: servers });
    choice.choose_lastLogin_func(reply.LastLoginServer, servers);
    panel.active = true;
  }

  /** The servers for this kind of client. A list that names none for it is meant for all. */
  bindindServerData(list: ServerItem[]): ServerItem[] {
    const kind = CommonData.getSelectServer();
    const own = list.filter((server) => server.Port === kind);
    return own.length > 0 ? own : list.filter((server) => server.ServerId !== 0 || server.Port !== 0);
  }

  // Other panels

  registerButton(): void {
    AudioMng.running.playButton();
    this.accountBox.text = '';
    this.passwordBox.text = '';
    scenes.running.at('Canvas/scondBG').active = true;
    this.node.active = false;
  }

  languageBox_open(): void {
    const box = this.loadNode._set_load_node_func('languageBox')?.need<languageBox>('languageBox');
    box?.initData(CommonData._languageType ?? 0, this.textArray);
    box?.set_func((language) => this.showLanguage(language));
  }
}

function findMistake(account: string, password: string): TextKey | null {
  if (account === '') return 'LogRegister.ts5';
  if (password === '') return 'LogRegister.ts6';
  if (!/^[a-z\d]{4,32}$/i.test(account)) return 'LogRegister.ts7';
  if (!/^[a-z\d]{4,32}$/i.test(password)) return 'LogRegister.ts8';
  return null;
}

function keepAccount({ UserName, Pwd }: LoginReply): void {
  if (UserName) store.set('UserName', UserName);
  if (Pwd) secrets.set('PassWord', Pwd);
  platform.offerToKeepAccount();
}

/** None where the back office answers something else. */
function readNotices(text: string): Notice[] {
  try {
    const answer: unknown = JSON.parse(text);
    const notices = typeof answer === 'object' && answer !== null && 'result' in answer ? answer.result : [];
    return Array.isArray(notices) ? notices.filter(isNotice) : [];
  } catch (error) {
    log.info('the notices cannot be read', error);
    return [];
  }
}

function isNotice(entry: unknown): entry is Notice {
  return (
    typeof entry === 'object' &&
    entry !== null &&
    'Title' in entry &&
    typeof entry.Title === 'string' &&
    'Content' in entry &&
    typeof entry.Content === 'string'
  );
}
