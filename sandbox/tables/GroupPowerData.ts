import type { LegionRightRow } from '../../src/core/tables/rows';
import { keyed, type Rows, type Words, type WriteText } from './write';

type Role = 'leader' | 'officer' | 'elite' | 'member';
type Right = [id: number, button: 0 | 1, roles: Role[], name: Words];

const rights: Right[] = [
  [10001, 1, ['leader', 'officer'], ['审核申请', '審核申請', 'Applications']],
  [10002, 0, ['leader', 'officer'], ['任免职位', '任免職位', 'Ranks']],
  [10003, 0, ['leader', 'officer'], ['修改宣言', '修改宣言', 'Edit motto']],
  [10004, 0, ['leader', 'officer'], ['修改公告', '修改公告', 'Edit notice']],
  [10005, 0, ['leader', 'officer'], ['开除成员', '開除成員', 'Expel members']],
  [10008, 1, ['leader', 'officer'], ['入团条件', '入團條件', 'Join terms']],
  [10009, 1, ['leader'], ['修改旗帜', '修改旗幟', 'Flag']],
  [10010, 1, ['leader'], ['修改名称', '修改名稱', 'Rename']],
  [10011, 0, ['leader', 'officer', 'elite'], ['推荐科技', '推薦科技', 'Recommend techs']],
  [10012, 1, ['leader'], ['解散兵团', '解散兵團', 'Disband']],
  [10013, 1, ['officer', 'elite', 'member'], ['退出兵团', '退出兵團', 'Leave']],
];

export function GroupPowerData(text: WriteText): Rows<'GroupPowerData'> {
  return keyed(
    'rowid',
    rights.map(([rowid, button, roles, name], index): LegionRightRow => {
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
