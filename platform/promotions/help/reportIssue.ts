import { post } from '@platform/core/http';
import { type Envelope, reasonOf } from '@platform/core/reply';
import { baseUrl } from '@platform/core/utils/build';

interface IssueReport {
  /** The game that it is about. */
  id: number | string;
  /** The help desk's id of this kind of game. */
  idType: number;
  gamename: string;
  mail: string;
  description: string;
}

/** Answers why the help desk has not taken the report, if so: a refusal may come inside an HTTP 200. */
export async function reportIssue(report: IssueReport): Promise<string | undefined> {
  const result = await post<Envelope>({
    url: `${baseUrl()}api/rab/reportIssue`,
    data: JSON.stringify(report),
    headers: { 'Content-Type': 'application/json; charset=utf-8' },
  });
  const isTaken = result.success && result.body?.status?.success !== false;
  return isTaken ? undefined : reasonOf(result);
}
