export default { name: 'Overlay with alerts', widgets: ['alerts'] };
