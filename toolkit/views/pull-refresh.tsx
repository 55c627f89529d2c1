import { RefreshControl, type RefreshControlProps } from 'react-native';

import { theme } from '@/toolkit/theme';

/** The `refreshControl` of a scroll view: pulled down from the top, it asks for fresh content. */
export function PullRefresh(props: RefreshControlProps) {
  return <RefreshControl colors={[theme.colors.accent]} {...props} />;
}
