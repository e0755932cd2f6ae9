import { copy, Label, type Node } from '#engine';
import { CommonData } from '../../core/CommonData';
import { phrase } from '../../texts/phrases';
import { LayerCommon } from '../../ui/boxes/LayerCommon';
import type { infScrollView } from '../../ui/lists/infScrollView';
import { buildingRow, buildingRows } from '../town/buildings';
import type { BuildingRow } from '../town/records';
import { type Attribute, buildingAttributes } from './attributes';
import { BuildingDetailItem } from './BuildingDetailItem';
import { levelText } from './wording';

/** A level of a building in the table of its levels. */
export interface LevelEntry {
  /** The building is there. */
  isCur: boolean;
  /** Width of its cells, and what stands in them. */
  width: number;
  ItemData: readonly string[];
}

type Column = Omit<Attribute, 'field'> & { field: Attribute['field'] | 'level' | 'CE' };

const level: Column = { name: 'PetScene.dj', field: 'level' };
const power: Column = { name: 'arena.zl', field: 'CE' };

/** Tells what each level of a building brings. */
export class BuildingDetailBox extends LayerCommon {
  buildingName!: Label;
  buildingLevel!: Label;
  des2Label!: Label;
  scrollView!: infScrollView<LevelEntry>;
  attrTitleGrid!: Node;
  /** What the titles of the columns are copies of. */
  titleLabelItem!: Node;

  override onLoad(): void {
    this.scrollView.setItemUpdateFunc((row, _index, entry) => row.need(BuildingDetailItem).initData(entry));
    super.onLoad();
  }

  open(building: number, currentLevel: number): void {
    const attributes = buildingAttributes[building];
    if (!attributes) {
      this.onClose();
      return;
    }
    const first = buildingRow(building, 1);
    this.buildingName.text = first ? CommonData.set_lg_func(first.NameId) : '';
    this.des2Label.text = first ? CommonData.set_lg_func(first.dissId) : '';
    this.buildingLevel.text = levelText(currentLevel);
    const columns: Column[] = [level, power, ...(attributes.columns ?? attributes.growing)];
    const width = Math.round(this.attrTitleGrid.width / columns.length);
    this.showTitles(columns, width);
    this.scrollView.initItems(
      buildingRows(building).map((row) => ({
        isCur: row.level === currentLevel,
        width,
        ItemData: columns.map(({ field }) => cellText(row, field)),
      })),
    );
    this.scrollToLevel(currentLevel);
  }

  /** With the two levels before it. */
  private scrollToLevel(level: number): void {
    const { scrollView, spacing, itemTemplateNode } = this.scrollView;
    scrollView.scrollTo({ y: (level - 3) * (itemTemplateNode!.height + spacing) });
  }

  private showTitles(columns: readonly Column[], width: number): void {
    this.attrTitleGrid.destroyChildren();
    for (const { name } of columns) {
      const title = copy(this.titleLabelItem);
      title.active = true;
      title.width = width;
      title.at('label', Label).text = phrase(name);
      this.attrTitleGrid.add(title);
    }
  }
}

function cellText(row: BuildingRow, field: Column['field']): string {
  const value = row[field];
  if (field === 'FreeTime' || field === 'WorkTime') return CommonData.getFreeTimeStrFormate(value);
  if (field === 'SpeedAdd' || field === 'CatchGL') return `${value / 10}%`;
  return String(value);
}
