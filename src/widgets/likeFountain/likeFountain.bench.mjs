export default {
  name: 'Like fountain in a storm of likes',
  widgets: ['likeFountain'],
  crowd: { like: 2000 },
};
