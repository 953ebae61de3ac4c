import { placeTooltip } from './tooltipPlace';

const layer = { x: 100, y: 0, width: 390, height: 844 };
const bubble = { width: 200, height: 60 };

it.each([
  ['above', { x: 285, y: 400, width: 20, height: 20 }, 'top', { left: 95, top: 332 }, { left: 189, top: 386 }],
  ['below', { x: 285, y: 400, width: 20, height: 20 }, 'bottom', { left: 95, top: 428 }, { left: 189, top: 422 }],
  ['below where nothing fits above', { x: 285, y: 20, width: 20, height: 20 }, 'top', { top: 48 }, { top: 42 }],
  ['inside the screen', { x: 470, y: 400, width: 20, height: 20 }, 'top', { left: 174 }, { left: 356 }],
] as const)('puts the bubble %s', (_, anchor, placement, at, arrow) =>
  expect(placeTooltip({ anchor, layer, bubble, placement })).toMatchObject({ bubble: at, arrow }),
);
