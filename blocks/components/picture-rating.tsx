import { qiniu } from '@/api/filters';
import { Rating, type RatingProps } from '@/blocks/components/rating';
import { usePage } from '@/frame/page-context';
import { Picture } from '@/toolkit/views/picture';

interface Props extends RatingProps {
  /** Stored pictures of a given star and of one that is not. */
  trueImage: string;
  falseImage: string;
  imageWidth?: number | string;
  imageHeight?: number | string;
}

/** A score in stars that are pictures. */
export function PictureRating(props: Props) {
  const { trueImage, falseImage, imageWidth = 20, imageHeight = 20 } = props;
  const { pm } = usePage();
  return (
    <Rating
      {...props}
      mark={(given) => (
        <Picture
          source={qiniu(given ? trueImage : falseImage, 'wh,50,50')}
          style={{ width: pm(imageWidth), height: pm(imageHeight) }}
        />
      )}
    />
  );
}

export const Tolvanec218638 = PictureRating;
