import type { Component, Label, RichText, Sprite, TextKey, Touch } from '#engine';
import { phrase } from '../../../texts/phrases';
import type { UserItem } from '../../../ui/cells/UserItem';
import { BoxRow } from '../../../ui/lists/BoxRow';
import type { GPItem } from '../../records';

export interface MemberEntry extends GPItem {
  /** Server time at which all this was so. */
  TimeStamp: number;
  /** The player has opened the menu beside him. */
  isSelect: boolean;
}

/** By number, see `OlderRole`. */
const ROLES: readonly TextKey[] = [
  'associationScene.ts17',
  'associationScene.ts18',
  'associationScene.ts19',
  'associationScene.ts20',
];

/** The list that it is part of. */
interface List extends Component {
  openjctyBox(row: jtMemberItem, touch: Touch): void;
}

/** A member of the legion. */
export class jtMemberItem extends BoxRow<MemberEntry> {
  bg!: Sprite;
  /** A row as it is, and one that is selected. */
  bgSpriteFrame: string[] = [];
  headerSp!: UserItem;
  nameLabel!: Label;
  levelRichText!: RichText;
  jwLabel!: Label;
  timeRichText!: RichText;
  list!: List;

  override onLoad(): void {
    this.node.on('touchEnd', (touch) => this.list.openjctyBox(this, touch));
  }

  override initData(member: MemberEntry): void {
    const { Name, Level, Role, HeadId, HeadPic } = member;
    this.headerSp.initData({ HeadId, HeadPic });
    this.nameLabel.text = Name;
    this.levelRichText.text = `<color=#e3e7e2>Lv.</c><color=#81ff3d>${Level} </color>`;
    this.jwLabel.text = phrase(ROLES[Role] ?? ROLES[0]!);
    this.timeRichText.text = lastAccess(member.TimeStamp - member.EndAccessTime);
    this.set_bg(member.isSelect);
  }

  set_bg(isSelected: boolean): void {
    this.bg.image = this.bgSpriteFrame[isSelected ? 1 : 0]!;
  }
}

/** How long ago somebody was last there, as rich text. */
function lastAccess(seconds: number): string {
  if (seconds <= 300) return phrase('associationScene.ts21');
  const [count, unit] = inUnits(seconds);
  return `<color=#81ff3d>${Math.floor(count)}${phrase(unit)}`;
}

function inUnits(seconds: number) {
  if (seconds <= 3600) return [seconds / 60, 'associationScene.ts22'] as const;
  if (seconds <= 86400) return [seconds / 3600, 'associationScene.ts23'] as const;
  return [seconds / 86400, 'associationScene.ts24'] as const;
}
