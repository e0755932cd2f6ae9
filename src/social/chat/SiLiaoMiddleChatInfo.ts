import { MiddleChatInfo } from './MiddleChatInfo';

/** The chat of the friends' scene, which shows private talks only. */
export class SiLiaoMiddleChatInfo extends MiddleChatInfo {
  /** It has no marquee. */
  override update(): void {}
}
