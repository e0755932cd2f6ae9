import type { Node } from '#engine';
import { AudioMng } from '../../../core/AudioMng';
import { DOUBLE_TAP, OneAtATime } from '../../../core/common/OneAtATime';
import { Scut } from '../../../core/net/Scut';
import type { GAItem } from '../../records';
import { joinLayer } from './joinLayer';

/** Who wants to join the legion. */
export class checkApplyLayer extends joinLayer<GAItem> {
  /** Shows when nobody does. */
  nobody!: Node;

  /** The next applicant takes the place of one who is dealt with, so a double tap would meet him too. */
  private readonly answers = new OneAtATime(DOUBLE_TAP);

  initData(applicants: readonly GAItem[]): void {
    this.nobody.active = applicants.length === 0;
    this.setAllMonster(applicants);
  }

  onClickAllYes(): void {
    this.answer(this.currentArray, true);
  }

  onClickAllNo(): void {
    this.answer(this.currentArray, false);
  }

  /** Takes applicants in, or turns them away. */
  answer(applicants: readonly GAItem[], isWelcome: boolean): void {
    AudioMng.running.playButton();
    const Id = JSON.stringify(applicants.map(({ UserId }) => UserId));
    this.answers.run(() => Scut.send({ ActionId: 2112, Id, Type: isWelcome ? 1 : 0 }));
  }
}
