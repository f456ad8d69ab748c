import type { EnumTypes } from '../../../src/core/constants/enums';
import { byId } from '../../server/lists';
import { moduleData } from '../../server/module';
import type { Operations } from '../../server/request';
import { refuse } from '../../server/responses';
import { timeStamp } from '../../server/time';
import { findSku, type Sku } from '../catalogue/products';
import { organisationOf, type Store, type User } from '../organisation/data';

type Step = {
  status: Exclude<keyof typeof EnumTypes.BACK_STORE_SR_STATUS, 'All'>;
  user: User;
  time: string;
  comment: string;
};

/** A request from the sales floor to the back store. */
type StockRequest = {
  row_id: number;
  number: string;
  store: Store;
  sku: Sku;
  quantity: number;
  image: string;
  /** Oldest first: the first step raised the request, and the last has its status. */
  history: [Step, ...Step[]];
};

/** Newest first. */
const stockRequestsOf = moduleData(83, (): StockRequest[] => []);

export const stockRequestOperations: Operations = {
  bring_stock_request_to_back_store_insert(request) {
    const store =
      byId(organisationOf(request).stores, request.number('facility_row_id')) ?? refuse('There is no such store');
    const sku = findSku(request, request.text('sku')) ?? refuse('There is no such product');
    if (request.text('size') !== sku.size || request.text('color') !== sku.colour) {
      refuse(`${sku.code} has another size or colour`);
    }
    const quantity = request.number('quantity');
    if (quantity <= 0) refuse('The quantity is not valid');

    const requests = stockRequestsOf(request);
    const row_id = requests.length + 1;
    requests.unshift({
      row_id,
      number: `SR-${1000 + row_id}`,
      store,
      sku,
      quantity,
      image: request.text('image_url'),
      history: [{ status: 'Pending', user: request.user, time: timeStamp(), comment: request.text('req_comment') }],
    });
    return { row_id };
  },
};
