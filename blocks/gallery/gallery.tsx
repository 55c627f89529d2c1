import { defineScreen } from '@/frame/define-screen';
import { Scroll } from '@/toolkit/views/scroll';

import { Choices } from './choices';
import { Forms } from './forms';
import { Layout } from './layout';
import { Parts } from './parts';
import { RichText } from './rich-text';
import { Toggles } from './toggles';
import { Videos } from './videos';

/** The shared parts and the custom components in their states, for those who build screens with them. */
export const Gallery = defineScreen()({
  navBar: { title: '组件' },
  workflowStoreOptionsFactory: () => ({ actions: {} }),
  createStyles: (pm) => ({ content: { padding: pm(10), gap: pm(15) } }),
  render: ({ s }) => (
    <Scroll style={{ flex: 1 }} contentStyle={s.content}>
      <Parts />
      <Layout />
      <Forms />
      <Toggles />
      <Choices />
      <RichText />
      <Videos />
    </Scroll>
  ),
});
