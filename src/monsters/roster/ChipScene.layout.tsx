import { at, call, prefab } from '#engine';
import { WhyNot } from '../../ui/controls/WhyNot';
import { RedDot, TextButton } from '../../ui/look';
import { newPreviewLayer } from '../preview/newPreviewLayer';
import { CardGrid, COLUMN, gridFields } from './CardGrid.layout';
import { ChipScene as ChipSceneGrid } from './ChipScene';
import { ChipTableViewCell } from './ChipTableViewCell';

export function Fragments() {
  return (
    <CardGrid
      name="ChipScene"
      active={false}
      row={
        <ChipTableViewCell
          prefabItem={prefab('prefabs/mCardItem')}
          sceneNode={at('/Canvas/PetScene/ChipScene')}
        />
      }
    >
      <ChipSceneGrid
        {...gridFields}
        cellBtn={at('all')}
        newPreviewLayer={at('/Canvas/PetScene/newPreviewLayer', newPreviewLayer)}
      />
      <TextButton
        name="all"
        tone="orange"
        x={COLUMN}
        y={-238}
        width={124}
        height={56}
        size={20}
        textKey={['一键合成', '一鍵合成', 'Combine all']}
        click={call(ChipSceneGrid, 'onClickYjhc')}
      >
        <RedDot name="sprite" x={56} y={24} />
        <WhyNot reason={['还没有集齐的碎片', '還沒有集齊的碎片', 'No monster has all its fragments yet']} />
      </TextButton>
    </CardGrid>
  );
}
