/** What nearly every stream shows at once. */
const widgets = ['leaderboard', 'podium', 'chat', 'coinJar'];

export default { name: 'Overlay with leaderboard, podium, chat and coin jar', widgets };
