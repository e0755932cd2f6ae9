/*
 * Lets the player edit the names of up to four teams at once. A team, its input and its label
 * belong together by position alone: initData fills them in that order, and onClickBack reads the
 * inputs back in the same order to pair each name with a TeamId.
 */
import type { EditBox, Label } from '#engine';
import { AudioMng } from '../../../core/AudioMng';
import { Scut } from '../../../core/net/Scut';
import { shorten } from '../../../social/chat/message-length';
import { LayerCommon } from '../../../ui/boxes/LayerCommon';
import type { ShownTeam } from './gather-teams';

/** Gives the teams other names. Only its button saves them. */
export class modifyTeamName extends LayerCommon {
  Teamlabel1!: EditBox;
  Teamlabel2!: EditBox;
  Teamlabel3!: EditBox;
  Teamlabel4!: EditBox;
  /** The names as they were. */
  Teamlabel1_1!: Label;
  Teamlabel2_1!: Label;
  Teamlabel3_1!: Label;
  Teamlabel4_1!: Label;
  /** The room for a name: four Chinese characters, or eight letters. */
  maxStrLen = 8;

  private data: readonly ShownTeam[] = [];

  initData(teams: readonly ShownTeam[]): void {
    this.data = teams;
    const labels = [this.Teamlabel1_1, this.Teamlabel2_1, this.Teamlabel3_1, this.Teamlabel4_1];
    for (const [at, box] of this.boxes.entries()) {
      const team = teams[at];
      box.node.active = Boolean(team);
      box.text = team?.TeamName ?? '';
      labels[at]!.text = team?.TeamName ?? '';
    }
  }

  changedText(box: EditBox): void {
    const name = shorten(box.text, this.maxStrLen);
    // Written back only if it was too long, so a name that fits is left untouched while the player
    // types.
    if (name !== box.text) box.text = name;
  }

  onClickBack(): void {
    AudioMng.running.playButton();
    const names = this.data.flatMap(({ TeamId }, at) => {
      const name = this.boxes[at]?.text;
      // An emptied box drops its team from the list: with four teams and the second box empty,
      // three entries are sent.
      return name ? [{ Id: TeamId, Name: Scut.Utils.encodeUtf8(name) }] : [];
    });
    Scut.send({ ActionId: 2185, NameList: JSON.stringify(names) });
    this.onClose();
  }

  private get boxes(): EditBox[] {
    return [this.Teamlabel1, this.Teamlabel2, this.Teamlabel3, this.Teamlabel4];
  }
}
