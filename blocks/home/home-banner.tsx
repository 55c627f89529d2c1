/*
 * Draws the swiper at the top of the home page: the tenant's pictures, followed by one slide with
 * the contribution of a personal member. The page owns the index and gets each turn through
 * onChange. That index decides two things here: the colours of the dots, and when the chart and
 * its large library are fetched.
 */
import { lazy, Suspense } from 'react';
import { View } from 'react-native';

import { qiniu } from '@/api/filters';
import { memberKind } from '@/blocks/shared/member/member';
import { Card } from '@/blocks/shared/page/cards';
import { labelled } from '@/blocks/shared/values/labelled';
import { usePage } from '@/frame/page-context';
import { partStyles } from '@/frame/part-styles';
import type { Contributor } from '@/records/home';
import type { BannerSlide } from '@/records/tenant-config';
import { ErrorBoundary } from '@/toolkit/error-boundary';
import { gradient } from '@/toolkit/gradient';
import { theme } from '@/toolkit/theme';
import type { PageTurn } from '@/toolkit/views/handler';
import { Picture } from '@/toolkit/views/picture';
import { Swiper } from '@/toolkit/views/swiper';
import { Txt } from '@/toolkit/views/text';

/**
 * The import runs when Chart is first rendered, not when this module loads.
 */
const Chart = lazy(() => import('./chart'));

interface Props {
  pictures: BannerSlide[];
  /**
   * Null for a visitor and when the record could not be loaded; the pictures then stand alone.
   */
  member: Contributor | null;
  /** The slide in sight. */
  index: number;
  onChange: (turn: PageTurn) => void;
}

/** The tenant's pictures, and behind them what a member has contributed who belongs to no enterprise. */
export function Banner({ pictures, member, index, onChange }: Props) {
  const s = useStyles();
  // A new array is made, so the pictures in the page's state stay untouched and repeated renders
  // cannot add the member twice.
  const slides = member && memberKind(member).personal ? [...pictures, member] : pictures;
  // White dots suit the pictures only. With three pictures the member's slide has index 3, so dots
  // is false, spreads to nothing, and the swiper keeps its own colours on the card.
  const dots = index < pictures.length && {
    paginationColor: 'rgba(255, 255, 255, 0.5)',
    activePaginationColor: '#ffffff',
  };
  // Slides are told apart by the credit_p field, which marks a member. With three pictures, near
  // turns true at index 2; with no pictures it is true at once.
  return (
    <View style={s.band}>
      {slides.length > 0 && (
        <Swiper<BannerSlide | Contributor>
          data={slides}
          showPagination
          {...dots}
          style={s.slides}
          onChange={onChange}
          renderItem={(item, position) => (
            <View key={position} style={s.slide}>
              {'credit_p' in item ? (
                <Contribution member={item} near={index >= position - 1} />
              ) : (
                <Picture source={qiniu(item.data.url, 'e,900,600')} style={s.picture} />
              )}
            </View>
          )}
        />
      )}
    </View>
  );
}

/** The chart is drawn from the slide before on, so that its library does not load at start-up. */
function Contribution({ member, near }: { member: Contributor; near: boolean }) {
  const { pm, t } = usePage();
  const s = useStyles();
  // While the chart loads, or if it fails, its place stays empty and the figures are still shown,
  // as they stand outside the boundary.
  return (
    <Card style={s.contribution}>
      {near && (
        <ErrorBoundary fallback={() => null}>
          <Suspense>
            <Chart options={member.data.group_exp} width={pm(300)} height={pm(200)} />
          </Suspense>
        </ErrorBoundary>
      )}
      <View style={s.figures}>
        <View style={s.line}>
          <Txt style={s.text}>{labelled(t('个人总贡献：'), member.user_sum__credit)}</Txt>
          <Txt style={s.text}>{labelled(t('系统总贡献：'), member.sys_sum__credit)}</Txt>
        </View>
        <Txt style={[s.text, s.right]}>{labelled(t('个人总贡献值占比：'), member.credit_p)}</Txt>
      </View>
    </Card>
  );
}

/**
 * The figures are laid over the top of the chart, which fills the whole slide of 300 by 200.
 */
const useStyles = partStyles((pm) => ({
  band: { paddingBottom: pm(10), ...gradient('180deg', theme.colors.brand, theme.colors.page) },
  slides: { height: pm(200) },
  slide: { width: pm(300), height: pm(200), alignSelf: 'center' },
  picture: { flex: 1, borderRadius: pm(theme.radius) },

  contribution: { flex: 1 },
  figures: { position: 'absolute', top: pm(10), left: pm(12), right: pm(12), gap: pm(3) },
  line: { flexDirection: 'row', justifyContent: 'space-between' },
  text: { fontSize: pm(11) },
  right: { textAlign: 'right' },
}));
