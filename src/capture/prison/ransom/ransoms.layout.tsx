import { at, call, Label, ProgressBar, Sprite } from '#engine';
import { ChoiceRow } from '../../../ui/controls/ChoiceRow';
import { Bar, Box, Panel, Picture, PictureButton, Popup, Text, TextButton } from '../../../ui/look';
import { piliangConfig as RansomsOfAll } from './piliangConfig';
import { piliangConfigItem as Resource } from './piliangConfigItem';
import { shujinConfig as RansomOfOne } from './shujinConfig';

const TIERS = ['prefab.di2', 'prefab.zhong', 'prefab.gao'] as const;
const tierLabels = (row: string) => TIERS.map((_, tier) => at(`${row}/${tier}/text`, Label));

/** The ransom of one captive. */
export function RansomBox() {
  return (
    <Popup name="shujinConfig">
      <RansomOfOne labelList={tierLabels('box/tiers')} />
      <Panel
        name="box"
        width={560}
        height={340}
        title="AutoTrans.D4012009"
        close={call(RansomOfOne, 'onClose')}
      >
        <ChoiceRow
          name="resources"
          y={68}
          captions={['AutoTrans.3dcb080', 'AutoTrans.D3007002', 'AutoTrans.D3007003']}
          size={[142, 56]}
          choose={(resource) => call(RansomOfOne, 'onClickToggle', resource)}
        />
        <ChoiceRow
          name="tiers"
          y={0}
          captions={TIERS}
          size={[142, 56]}
          choose={(tier) => call(RansomOfOne, 'onClickToggle2', tier)}
        />
        <TextButton name="ok" y={-86} textKey="prefab.qding" click={call(RansomOfOne, 'onClickOK')} />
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
        width={800}
        height={540}
        title="AutoTrans.D4012009"
        close={call(RansomsOfAll, 'onClose')}
      >
        {[0, 1, 2].map((resource) => (
          <ResourceRow name={String(resource)} y={146 - 122 * resource} />
        ))}
        <TextButton name="ok" y={-194} textKey="prefab.qding" click={call(RansomsOfAll, 'onClickOK')} />
      </Panel>
    </Popup>
  );
}

function ResourceRow(place: { name: string; y: number }) {
  return (
    <Box kind="row" width={700} height={116} {...place}>
      <Resource
        icon={at('icon', Sprite)}
        totolCount={at('total', Label)}
        getLabel={at('gain', Label)}
        progressBar={at('bar', ProgressBar)}
        lableList={tierLabels('tiers')}
      />
      <Picture name="icon" x={-300} width={70} height={70} />
      <ChoiceRow
        name="tiers"
        x={-80}
        y={26}
        captions={TIERS}
        size={[112, 44]}
        choose={(tier) => call(Resource, 'onClickToggle', tier)}
      />
      <Text name="gain" size={19} x={-80} y={-28} width={340} height={30} />
      <Text name="total" look="note" x={200} y={34} width={260} height={26} />
      <PictureButton
        name="minus"
        image="ui/minus"
        x={116}
        y={-14}
        width={48}
        height={48}
        click={call(Resource, 'onClickMinus')}
      />
      <Bar name="bar" tone="orange" x={185} y={-14} width={76} height={22} />
      <PictureButton
        name="add"
        image="ui/plus"
        x={254}
        y={-14}
        width={48}
        height={48}
        click={call(Resource, 'onClickAdd')}
      />
      <TextButton
        name="max"
        tone="blue"
        x={312}
        y={-14}
        width={66}
        height={48}
        size={17}
        text="Max"
        click={call(Resource, 'onClickMax')}
      />
    </Box>
  );
}
