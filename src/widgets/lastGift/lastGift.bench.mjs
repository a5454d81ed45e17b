/**
 * Plain data: a display name and the widget ids it covers, here one.
 */
export default { name: 'Last gift', widgets: ['lastGift'] };
