import type { TextKey } from '#engine';
import { CommonData } from '../../../core/CommonData';
import { phrase } from '../../../texts/phrases';
import { Right, Role } from '../../records';

/** Something that a member may do with another one. */
export interface MemberAction {
  Name: string;
  /** The `Type` of the request. */
  type: number;
  /** Asked first, with the other one's name in it. */
  question?: string;
}

interface Rule {
  name: TextKey;
  type: number;
  question?: TextKey;
  /** `below` is by how many ranks the other one stands lower. */
  isOffered(own: number, other: number, below: number): boolean;
}

const rules: readonly Rule[] = [
  {
    name: 'AutoTrans.3deae48',
    type: 2,
    question: [
      '确认要将军团长转让给{0}吗?',
      '確認要將軍團長轉讓給{0}嗎?',
      'Hand the leadership over to {0}?',
    ],
    isOffered: (own) => own === Role.leader,
  },
  {
    name: 'AutoTrans.3ce6e90',
    type: 4,
    isOffered: (own, other, below) => may(Right.ranks, own) && below > 0 && other !== Role.member,
  },
  {
    name: 'AutoTrans.3dcd2c0',
    type: 3,
    isOffered: (own, _other, below) => may(Right.ranks, own) && below >= 2,
  },
  {
    name: 'AutoTrans.3dcada0',
    type: 1,
    isOffered: (own, _other, below) => may(Right.expulsion, own) && below > 0,
  },
  { name: 'AutoTrans.3def200', type: 5, isOffered: (own) => own !== Role.leader },
];

/** What a member of one role may do with one of another role. */
export function memberActions(own: number, other: number): MemberAction[] {
  const below = rank(other) - rank(own);
  return rules
    .filter((rule) => rule.isOffered(own, other, below))
    .map(({ name, type, question }) => ({
      Name: phrase(name),
      type,
      ...(question && { question: phrase(question) }),
    }));
}

function may(right: number, role: number): boolean {
  return CommonData.checkLegionIsCanDo(right, role);
}

function rank(role: number): number {
  return CommonData.getRoleIndex(role) ?? Number.NaN;
}
