import { at, call, Label, ProgressBar, Sprite } from '#engine';
import { ItemId } from '../../../core/tables/ids';
import { ChoiceRow } from '../../../ui/controls/ChoiceRow';
import { Bar, Box, Panel, Picture, PictureButton, Popup, Text, TextButton } from '../../../ui/look';
import { piliangConfig as RansomsOfAll } from './piliangConfig';
import { piliangConfigItem as Resource } from './piliangConfigItem';
import { shujinConfig as RansomOfOne } from './shujinConfig';

const TIERS = ['prefab.di2', 'prefab.zhong', 'prefab.gao'] as const;
const BUTTON = { width: 46, height: 46 };
const tierLabels = (row: string) => TIERS.map((_, tier) => at(`${row}/${tier}/text`, Label));

/** The ransom of one captive. */
export function RansomBox() {
  return (
    <Popup name="shujinConfig">
      <RansomOfOne labelList={tierLabels('box/tiers')} />
      <Panel
        name="box"
        width={560}
        height={400}
        title="AutoTrans.D4012009"
        close={call(RansomOfOne, 'onClose')}
      >
        {[ItemId.wood, ItemId.sun, ItemId.stone].map((item, resource) => (
          <Picture image={`goods/ui_${item}`} x={148 * (resource - 1)} y={112} width={56} height={56} />
        ))}
        <ChoiceRow
          name="resources"
          y={56}
          captions={['AutoTrans.3dcb080', 'AutoTrans.D3007002', 'AutoTrans.D3007003']}
          size={[142, 56]}
          choose={(resource) => call(RansomOfOne, 'onClickToggle', resource)}
        />
        <ChoiceRow
          name="tiers"
          y={-18}
          captions={TIERS}
          size={[142, 56]}
          choose={(tier) => call(RansomOfOne, 'onClickToggle2', tier)}
        />
        <TextButton name="ok" y={-108} textKey="prefab.qding" click={call(RansomOfOne, 'onClickOK')} />
      </Panel>
    </Popup>
  );
}

/** The ransoms of many at once. */
export function RansomsBox() {
  return (
    <Popup name="piliangConfig">
      <RansomsOfAll itemList={[0, 1, 2].map((resource) => at(`box/${resource}`, Resource))} />
      <Panel
        name="box"
        y={-22}
        width={760}
        height={500}
        title="AutoTrans.D4012009"
        close={call(RansomsOfAll, 'onClose')}
      >
        {[0, 1, 2].map((resource) => (
          <ResourceRow name={String(resource)} y={146 - 108 * resource} />
        ))}
        <TextButton
          name="ok"
          y={-168}
          height={60}
          textKey="prefab.qding"
          click={call(RansomsOfAll, 'onClickOK')}
        />
      </Panel>
    </Popup>
  );
}

function ResourceRow(place: { name: string; y: number }) {
  return (
    <Box kind="row" width={680} height={104} {...place}>
      <Resource
        icon={at('icon', Sprite)}
        totolCount={at('total', Label)}
        getLabel={at('gain', Label)}
        progressBar={at('bar', ProgressBar)}
        lableList={tierLabels('tiers')}
      />
      <Picture name="icon" x={-294} width={66} height={66} />
      <ChoiceRow
        name="tiers"
        x={-74}
        y={22}
        captions={TIERS}
        size={[114, 44]}
        choose={(tier) => call(Resource, 'onClickToggle', tier)}
      />
      <Text name="gain" size={19} x={-74} y={-27} width={350} height={30} />
      <Text name="total" look="note" x={222} y={31} width={220} height={26} />
      <PictureButton
        name="minus"
        image="ui/minus"
        x={132}
        y={-13}
        {...BUTTON}
        click={call(Resource, 'onClickMinus')}
      />
      <Bar name="bar" tone="orange" x={193} y={-13} width={64} height={22} />
      <PictureButton
        name="add"
        image="ui/plus"
        x={254}
        y={-13}
        {...BUTTON}
        click={call(Resource, 'onClickAdd')}
      />
      <TextButton
        name="max"
        tone="blue"
        x={306}
        y={-13}
        width={58}
        height={48}
        size={16}
        text="Max"
        click={call(Resource, 'onClickMax')}
      />
    </Box>
  );
}
