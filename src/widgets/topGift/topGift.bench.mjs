/**
 * Names the benchmark and lists `topGift` as the one widget it covers.
 */
export default { name: 'Top gift', widgets: ['topGift'] };
