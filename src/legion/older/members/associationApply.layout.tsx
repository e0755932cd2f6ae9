/*
 * Builds the box with those who want to join: a panel with the list and a text for when it is
 * empty, and an inactive row as the template. The three buttons of a row call `ApplyItem`, which
 * passes them on to `associationApply`, found by a path from the root.
 */
import { at, Clips, call, Label, ScrollView } from '#engine';
import { popupClips } from '../../../ui/boxes/popup-clips';
import { UserItem } from '../../../ui/cells/UserItem';
import { HeadLayout } from '../../../ui/cells/UserItem.prefab';
import { Box, Panel, Picture, Popup, Scroll, Text, TextButton } from '../../../ui/look';
import { ApplyItem as Applicant } from './ApplyItem';
import { associationApply as Applications } from './associationApply';

/**
 * The buttons stand at 62, 184 and 306, so 122 apart, which leaves 10 between them at this width.
 * The last one ends at 362, just inside the row, whose right edge is at 370.
 */
const BUTTON = { width: 112, height: 54, size: 19 };

/**
 * `nobody` starts inactive and `fill` switches it with each answer, so the box doesn't claim that
 * there are no applicants while it still waits for them.
 */
export function ApplicationsBox() {
  return (
    <Popup name="associationApply">
      <Applications
        bg={at('bg', Clips)}
        scrollView={at('bg/scrollView', ScrollView)}
        workItem={at('ApplyItem')}
        nobody={at('bg/nobody')}
      />
      <Panel
        name="bg"
        width={840}
        height={540}
        title="associationScene.sqlb"
        close={call(Applications, 'close_box')}
      >
        <Clips clips={popupClips} />
        <Scroll width={750} height={430} y={-8} />
        <Text
          name="nobody"
          active={false}
          look="note"
          size={22}
          width={420}
          height={60}
          textKey={['暂时没有人申请', '暫時沒有人申請', 'Nobody wants to join at the moment']}
        />
      </Panel>
      <Box name="ApplyItem" kind="row" active={false} width={740} height={92}>
        <Applicant
          headerSprite={at('head', UserItem)}
          playerName={at('name', Label)}
          lev={at('level', Label)}
          zhandouli={at('power', Label)}
          list={at('/Canvas/associationScene/associationApply', Applications)}
        />
        <HeadLayout name="head" size={72} x={-318} />
        <Text name="name" bold x={-170} y={18} width={200} height={30} align="left" />
        <Text name="level" look="note" x={-235} y={-18} width={70} height={26} align="left" />
        <Picture image="ui/battle" x={-182} y={-18} width={26} height={26} />
        <Text name="power" look="note" x={-95} y={-18} width={140} height={26} align="left" />
        <TextButton
          name="look"
          tone="blue"
          x={62}
          {...BUTTON}
          textKey="associationScene.ckxx"
          click={call(Applicant, 'click_look_button')}
        />
        <TextButton
          name="ok"
          x={184}
          {...BUTTON}
          textKey={['同意', '同意', 'Accept']}
          click={call(Applicant, 'click_ok_button')}
        />
        <TextButton
          name="cancel"
          tone="clay"
          x={306}
          {...BUTTON}
          textKey={['拒绝', '拒絕', 'Refuse']}
          click={call(Applicant, 'click_cancel_button')}
        />
      </Box>
    </Popup>
  );
}
