/**
 * Describes a benchmark of this widget under a crowd's 2000 likes.
 */
export default {
  name: 'Like fountain in a storm of likes',
  widgets: ['likeFountain'],
  crowd: { like: 2000 },
  aim: 0.4,
};
