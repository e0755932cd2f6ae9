import { type Clips, type EditBox, platform, scenes } from '#engine';
import { AudioMng } from '../core/AudioMng';
import { ScutPre } from '../core/net/ScutPre';
import { toast } from '../core/toast';
import type { TextKey } from '../texts';
import { phrase } from '../texts/phrases';
import { LayerCommon } from '../ui/boxes/LayerCommon';

/** Makes a new account, and hands it to the login panel. */
export class scondBG extends LayerCommon {
  logo!: Clips;
  accountBox!: EditBox;
  passwordBox!: EditBox;
  againPasswordBox!: EditBox;
  /** Those of the login panel. */
  firstAccounBox!: EditBox;
  firstPassBox!: EditBox;

  /** The account is there, or will be unless the server refuses it. Asked again, the server would. */
  private isRegistered = false;

  override onLoad(): void {
    super.onLoad();
    this.eventHttpRegister();
  }

  override onEnable(): void {
    this.playLogoAnim();
  }

  playLogoAnim(): void {
    this.logo.play('logoDownAnimation');
  }

  eventHttpRegister(): void {
    ScutPre.events.add(1005, () => toast(this, phrase('LogRegister.ts105')));
  }

  confirmButton(): void {
    if (this.registerJudgeWay() && !this.isRegistered) {
      this.sendData(this.accountBox.text, this.passwordBox.text);
    }
  }

  async sendData(UserName: string, Pwd: string): Promise<void> {
    this.isRegistered = true;
    const { ErrorCode } = await ScutPre.send({ ActionId: 1005, UserName, Pwd });
    if (ErrorCode !== 0) this.isRegistered = false;
    else if (this.exists) this.handOver(UserName, Pwd);
  }

  /** Whether the account can be registered; tells the player why not. */
  registerJudgeWay(): boolean {
    AudioMng.running.playButton();
    const mistake = findMistake(this.accountBox.text, this.passwordBox.text, this.againPasswordBox.text);
    if (mistake) toast(this, phrase(mistake));
    return mistake === null;
  }

  /** Also to those who have gone back to the login meanwhile, unless they type another account there. */
  private handOver(account: string, password: string): void {
    if (this.firstAccounBox.text === '') {
      this.firstAccounBox.text = account;
      this.firstPassBox.text = password;
    }
    // On a hidden panel the timer would wait, and close it the next time.
    if (!this.running || !this.isRegistered) return;
    platform.offerToKeepAccount();
    this.after(1, this.leave);
  }

  backButton(): void {
    AudioMng.running.playButton();
    this.leave();
  }

  private leave(): void {
    this.stopTimer(this.leave);
    this.isRegistered = false;
    for (const box of [this.accountBox, this.passwordBox, this.againPasswordBox]) box.text = '';
    this.node.active = false;
    scenes.running.at('Canvas/firstBG').active = true;
  }
}

function findMistake(account: string, password: string, again: string): TextKey | null {
  if (account === '') return 'LogRegister.ts5';
  if (password === '') return 'LogRegister.ts6';
  if (again === '') return 'LogRegister.ts101';
  if (account.length < 6 || account.length > 16) return 'LogRegister.ts102';
  if (password.length < 6 || password.length > 16) return 'LogRegister.ts103';
  if (password !== again) return 'LogRegister.ts104';
  if (!/^[a-z\d]+$/i.test(account)) return 'LogRegister.ts7';
  if (!/^[a-z\d]+$/i.test(password)) return 'LogRegister.ts8';
  return null;
}
