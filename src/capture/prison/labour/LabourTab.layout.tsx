import { Arrange, at, Button, call, Label, RichText, ScrollView } from '#engine';
import { UserItem } from '../../../ui/cells/UserItem';
import { HeadLayout } from '../../../ui/cells/UserItem.prefab';
import { Box, Panel, Picture, Popup, Scroll, Text, TextButton } from '../../../ui/look';
import { fengpeiCellItem as CaptiveCell } from './fengpeiCellItem';
import { fengpeiLayer as Picker } from './fengpeiLayer';
import { fengpeiTableViewCell as CaptiveCells } from './fengpeiTableViewCell';
import { prisonLayer2 as Labour } from './prisonLayer2';
import { prisonLayer2Item as Workplace } from './prisonLayer2Item';
import { prisonLayer2ItemDetail as Place } from './prisonLayer2ItemDetail';

/** Stands in the middle of the prison's panel, below its tabs: 800 wide and 410 high. */
export function LabourTab() {
  return (
    <node name="prisonLayer2" active={false}>
      <Labour
        jyCountLabel={at('detained', Label)}
        lgCountLabel={at('working', Label)}
        scrollView={at('scrollView', ScrollView)}
        prefabNode={at('row')}
        fengpeiLayer={at('/fengpeiLayer', Picker)}
      />
      <Text name="detained" look="heading" size={20} x={60} y={194} width={220} height={34} />
      <Text name="working" look="heading" size={20} x={285} y={194} width={220} height={34} />
      <Scroll y={-2} width={800} height={330} />
      <TextButton
        name="auto"
        tone="orange"
        y={-204}
        width={220}
        height={58}
        size={23}
        textKey={['自动分配', '自動分配', 'Assign all']}
        click={call(Labour, 'onClickAuto')}
      />
      <WorkplaceRow />
    </node>
  );
}

const places = ['1', '2', '3'];
const PLACE = 76;

function WorkplaceRow() {
  return (
    <Box name="row" kind="row" active={false} width={780} height={112}>
      <Workplace
        buildNameLabel={at('name', Label)}
        workTypeLabel={at('work', Label)}
        headList={places.map((place) => at(place, Place))}
        detailList={at('effects/now')}
        prefabRich={at('effects/line')}
        tipLabel={at('effects/next', RichText)}
      />
      <Text name="name" look="heading" size={23} x={-285} y={16} width={170} height={34} align="left" />
      <Text name="work" look="note" size={18} x={-285} y={-16} width={170} height={26} align="left" />
      {places.map((name, index) => (
        <WorkPlace name={name} x={-146 + 86 * index} />
      ))}
      <Box name="effects" kind="board" x={236} width={280} height={92}>
        <node name="now" y={26} width={260} height={24}>
          <Arrange as="column" />
        </node>
        <Text name="next" rich look="light" size={16} y={-14} width={260} height={46} />
        <Text name="line" rich look="light" size={17} active={false} width={260} height={24} />
      </Box>
    </Box>
  );
}

function WorkPlace({ name, x }: { name: string; x: number }) {
  return (
    <node name={name} x={x} width={PLACE} height={PLACE}>
      <Button click={[call(Place, 'onClick')]} />
      <Place headIcon={at('head', UserItem)} lockIcon={at('lock')} addIcon={at('add')} />
      <Box name="board" kind="box_dark" width={PLACE} height={PLACE} />
      <HeadLayout name="head" size={PLACE} active={false} />
      <Picture name="lock" image="ui/lock" width={34} height={40} />
      <Picture name="add" image="ui/plus" x={22} y={-22} width={30} height={30} />
    </node>
  );
}

/** Covers the prison. */
export function CaptivePicker() {
  return (
    <Popup name="fengpeiLayer">
      <Picker
        boxNode={at('box')}
        scrollView={at('box/list/scrollView', ScrollView)}
        petTableViewCell={at('row')}
        spacing={14}
        totalCountLabel={at('box/count', Label)}
      />
      <Panel name="box" width={500} height={460} title="AutoTrans.D4012006">
        <Box name="list" kind="box_dark" y={22} width={390} height={290}>
          <Scroll width={370} height={274} />
        </Box>
        <Text name="count" look="heading" x={-120} y={-160} width={130} height={40} />
        <TextButton name="ok" x={70} y={-160} textKey="prefab.qding" click={call(Picker, 'onClickOK')} />
      </Panel>
      <node name="row" active={false} width={370} height={80}>
        <CaptiveCells prefabItem={at('/fengpeiLayer/item')} />
        <Arrange gapX={10} padding={10} />
      </node>
      <node name="item" active={false} width={80} height={80}>
        <CaptiveCell headSp={at('head', UserItem)} darkNode={at('dark')} selectNode={at('selected')} />
        <HeadLayout name="head" size={80} />
        <Picture name="dark" image="ui/veil" width={66} height={66} />
        <Picture name="selected" image="ui/check_mark" width={46} height={42} />
      </node>
    </Popup>
  );
}
