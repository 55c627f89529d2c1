/*
 * Draws the form in which a member writes a post, and leaves all decisions to feedFormStore. Text
 * and media go straight into `formData` through `set`, while publishing, uploads and topics go
 * through the store's actions by `on`. The popup shows the store's own paged list, which holds all
 * topics; the hot ones on the form itself are a separate load. A topic picked in either place runs
 * the same selectTopic action.
 */
import { View } from 'react-native';

import { SendButton } from '@/blocks/shared/form/form-page';
import { defineScreen } from '@/frame/define-screen';
import { PagedList } from '@/frame/paged-list';
import type { Topic } from '@/records/community';
import type { ServerRecord } from '@/records/reply';
import { theme } from '@/toolkit/theme';
import { Input } from '@/toolkit/views/input';
import { Popup } from '@/toolkit/views/popup';
import { Scroll } from '@/toolkit/views/scroll';

import { FeedsBar } from './feeds-parts';
import { PostMedia } from './post-media';
import { ScopeRow } from './publish';
import { ChosenTopic, HotTopics, TopicChoice, TopicSheet } from './topic-picker';
import { feedFormStore, isBegun, type FeedFormState } from './zelnote_feedcreate.store';

export const ScreenAppkelvorazelnotefeedcreate = defineScreen<FeedFormState>()({
  navBar: null,
  ground: theme.colors.card,
  workflowStoreOptionsFactory: feedFormStore,

  createStyles: (pm) => ({
    bar: { width: '100%', alignItems: 'flex-end', paddingRight: pm(10) },
    content: { gap: pm(15), padding: pm(10) },
    text: { height: pm(100), fontSize: pm(13) },
  }),

  render: (view) => {
    const { state, on, set, s, t } = view;
    // isBegun only picks the button's colour here. A press on the grey button still runs submit,
    // which answers an empty form with an alert: a text of ' \n' without pictures trims to nothing
    // and counts as empty.
    const { formData, selectTopic, hotItems } = state;
    // Null hot topics still draw HotTopics, since `undefined !== 0` holds; only a list that has
    // come and is empty removes the block. Testing for a truthy length instead would hide it
    // during the load as well.
    return (
      <>
        <FeedsBar showChildren>
          <View style={s.bar}>
            <SendButton
              width={82}
              height={28}
              icon="send"
              color={isBegun(formData) ? '#222222' : '#d2cdd3'}
              onClick={on('submit')}
            >
              发布动态
            </SendButton>
          </View>
        </FeedsBar>
        <Scroll>
          <View style={s.content}>
            {selectTopic && <ChosenTopic topic={selectTopic.data} onRemove={on('handleDeleteTopic')} />}
            <Input
              multiline
              rows={4}
              value={formData.description}
              placeholder={t('每一个日常都值得被记录，记录日常、倾诉心声，邂逅美好~')}
              style={s.text}
              onChange={set('formData.description')}
            />
            <PostMedia
              media={formData.images}
              onChange={set('formData.images')}
              onUpload={(type) => on('handleUploadResponse', type)}
            />
            {hotItems?.length !== 0 && (
              <HotTopics
                topics={hotItems}
                onSelect={(topic) => on('selectTopic', topic)}
                onMore={on('showTopic')}
              />
            )}
          </View>
          <ScopeRow scope={formData.scope} onClick={on('updateScope')} />
        </Scroll>
        <Popup value={state.showPopup} onValueChange={set('showPopup')}>
          <TopicSheet onClose={on('closeTopic')}>
            <PagedList
              view={view}
              row={(topic: ServerRecord<Topic>) => (
                <TopicChoice topic={topic.data} onClick={on('selectTopic', topic)} />
              )}
            />
          </TopicSheet>
        </Popup>
      </>
    );
  },
});
