/*
 * Sets up the community home for notes: cards in a masonry layout that open the note's detail.
 */
import { NoteCard } from './cards';
import { communityHome } from './community-home';

export const ScreenAppkelvorazelnotenoteslist = communityHome({
  type: 'notes',
  detail: 'zelnote_notesdetail',
  row: (note, onClick) => <NoteCard note={note} onClick={onClick} />,
  masonry: true,
  emptyFollows: '暂无关注人发的作品',
  endFrom: 5,
});
