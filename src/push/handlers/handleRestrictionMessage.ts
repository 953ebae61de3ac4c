import type { VehicleBlock } from '@/api/vehicle/vehicleRecord';
import { requestRestrictionsSuccess } from '@/store/blocks/blocks';
import { setDelayedMessageResponse } from '@/store/lateData/lateData';
import { maybeJSONParse, parseAnswer } from '@/utils/json';

import { isRecord, type MessageHandler } from './message';

/** The vehicle's restrictions, when their request ended without them. None is an answer too. */
export const handleRestrictionMessage: MessageHandler =
  ({ messageData }) =>
  (dispatch) => {
    const text = messageData.blocks || 'null';
    const blocks = text === 'null' ? [] : maybeJSONParse(text, parseAnswer);
    if (!Array.isArray(blocks)) return;
    dispatch(setDelayedMessageResponse({ restrictionsHasDelayedResponse: false }));
    dispatch(requestRestrictionsSuccess(blocks.filter(isBlock)));
  };

const isBlock = (block: unknown): block is VehicleBlock =>
  isRecord(block) && [block.type, block.title, block.description].every((text) => typeof text === 'string');
