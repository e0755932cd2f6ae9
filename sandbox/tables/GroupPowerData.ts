/*
 * Spreads a compact list of rights into rows that hold a 0 or 1 for each role. The list names only
 * the roles that have a right, and the mapping asks about all four, so a role left out comes out
 * as 0.
 */
import type { LegionRightRow } from '../../src/core/tables/rows';
import { Right } from '../../src/legion/records';
import { keyed, type Rows, type Words, type WriteText } from './write';

type Role = 'leader' | 'officer' | 'elite' | 'member';
/**
 * The id becomes the rowid, so two entries must not share one.
 */
type RightOf = [id: number, button: 0 | 1, roles: Role[], name: Words];

/**
 * Order matters here: the place in the list becomes sort, counted from 1. Moving an entry
 * renumbers those it passes.
 */
const rights: RightOf[] = [
  [Right.applications, 1, ['leader', 'officer'], ['审核申请', '審核申請', 'Applications']],
  [Right.ranks, 0, ['leader', 'officer'], ['任免职位', '任免職位', 'Ranks']],
  [Right.declaration, 0, ['leader', 'officer'], ['修改宣言', '修改宣言', 'Edit motto']],
  [Right.notice, 0, ['leader', 'officer'], ['修改公告', '修改公告', 'Edit notice']],
  [Right.expulsion, 0, ['leader', 'officer'], ['开除成员', '開除成員', 'Expel members']],
  [Right.terms, 1, ['leader', 'officer'], ['入团条件', '入團條件', 'Join terms']],
  [Right.flag, 1, ['leader'], ['修改旗帜', '修改旗幟', 'Flag']],
  [Right.name, 1, ['leader'], ['修改名称', '修改名稱', 'Rename']],
  [Right.recommendation, 0, ['leader', 'officer', 'elite'], ['推荐科技', '推薦科技', 'Recommend techs']],
  [Right.disbanding, 1, ['leader'], ['解散兵团', '解散兵團', 'Disband']],
  [Right.leaving, 1, ['officer', 'elite', 'member'], ['退出兵团', '退出兵團', 'Leave']],
];

export function GroupPowerData(text: WriteText): Rows<'GroupPowerData'> {
  return keyed(
    'rowid',
    rights.map(([rowid, button, roles, name], index): LegionRightRow => {
      // For Right.recommendation this gives 1 for leader, officer and elite, and 0 for member.
      const may = (role: Role) => (roles.includes(role) ? 1 : 0);
      return {
        rowid,
        nameid: text(...name),
        button,
        sort: index + 1,
        elite: may('elite'),
        officer: may('officer'),
        leader: may('leader'),
        member: may('member'),
      };
    }),
  );
}
