import type { RequestRecord } from '../../core/records';
import type { Tab } from '../TabLayer';
import { welfareLayer } from '../welfareLayer';

declare module '../../core/panels' {
  interface Panels {
    fundLayer: fundLayer;
  }
}

/** Funds, which are bought once and then pay out, row by row. */
export class fundLayer extends welfareLayer {
  protected override readonly tabs: readonly Tab[] = [
    { id: 4, name: ['成长基金', '成長基金', 'Growth fund'], Component: 'growthFundLayer' },
    { id: 5, name: ['怪兽基金', '怪獸基金', 'Monster fund'], Component: 'monsterFundLayer' },
  ];

  protected override requestOf(Id: number): RequestRecord<2086> {
    return { ActionId: 2086, Id };
  }
}
