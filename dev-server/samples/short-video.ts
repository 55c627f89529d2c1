/*
 * Turns short rows into stored notes of the type shortvideos, with film and poster from
 * sampleVideo and the remaining fields filled in by newNote.
 */
import { newNote, type StoredNote } from '@/dev-server/samples/note';
import type { PersonName } from '@/dev-server/samples/people';
import { sampleVideo } from '@/dev-server/samples/post';

type Row = [author: PersonName, name: string, shape: number | null, likes: number];

/** From the latest to the oldest; the shape is a video's height, as a share of its width. */
const rows: Row[] = [
  ['孟川', '海浪把脚印还给了沙滩', 1.78, 2386],
  ['周小满', '在洱海边等一场日落，等到了一整片金色的海', 1.78, 12_860],
  ['林晓', '三分钟看完一幅青绿山水', 1.6, 418],
  ['林间有鹿', '猫和它的下午', 1.78, 5127],
  ['高翔', '', null, 64],
  ['顾清和', '听水开', 1, 377],
  ['方知有', '瀑布的声音，建议戴耳机。这一条没有剪辑，从头到尾都是水，站得太近，镜头湿了三次', 2.1, 820],
];

export const sampleShortVideos: StoredNote[] = rows.map(([author, name, image_ratio, likes_count]) => {
  // The film is named by the first six characters of the title, 海浪把脚印还 for the first row, or 无题 if
  // the title is empty. The poster is split off so that it serves as cover and image but stays out
  // of video_info.
  const { poster = '', ...video } = sampleVideo(name.slice(0, 6) || '无题');
  const cover = { type: 'image', value: poster, name: video.name, url: '', data: { key: poster } } as const;
  // Stars are a fifth of the likes, rounded down: 2386 likes give 477.
  return newNote(author, {
    type: 'shortvideos',
    name,
    images: [cover],
    image: poster,
    image_ratio,
    likes_count,
    stars_count: Math.floor(likes_count / 5),
    video: video.value,
    video_info: video,
  });
});
