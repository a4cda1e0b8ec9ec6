import { getRequest } from '@app/server/request';
import { DYNAMIC_INFO_ACTIONS } from '@app/store/slices/dynamicInfo';
import { sendAction } from '@platform/core/store';

/** Loads the description of the content that `DynamicViewModal` shows when it opens next. */
export function getDynamicComponentJson(url: string): void {
  if (url) {
    void load(url);
  }
}

async function load(url: string): Promise<void> {
  const result = await getRequest<object>(url);
  if (result.isError) {
    clearDynamicInfoData();
  } else {
    sendAction(DYNAMIC_INFO_ACTIONS.SUCCESS, result.data);
  }
}

export function clearDynamicInfoData(): void {
  sendAction(DYNAMIC_INFO_ACTIONS.CLEAR);
}
