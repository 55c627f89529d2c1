/*
 * Leaves the scoring to Rating and supplies only the drawing of one mark: a filled star, coloured
 * by whether Rating passes it as given.
 */
import { Rating, type RatingProps } from '@/blocks/components/rating';
import { usePage } from '@/frame/page-context';
import { theme } from '@/toolkit/theme';
import { Icon } from '@/toolkit/views/icon';

interface Props extends RatingProps {
  size?: number;
  activeColor?: string;
  inactiveColor?: string;
}

/** A score in stars. */
export function StarRating(props: Props) {
  const { size = 15, activeColor = theme.colors.accent, inactiveColor = 'rgb(199, 199, 199)' } = props;
  const { pm } = usePage();
  // The mark follows the spread, so one passed in the props is overridden.
  return (
    <Rating
      {...props}
      mark={(given) => (
        <Icon name="star" filled size={pm(size)} color={given ? activeColor : inactiveColor} />
      )}
    />
  );
}

export const Tolvanec178512 = StarRating;
