import { post } from '@platform/core/http';
import type { Envelope } from '@platform/core/reply';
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

/** Answers whether the help desk has taken the report: a refusal may come inside an HTTP 200. */
export async function reportIssue(report: IssueReport): Promise<boolean> {
  const result = await post<Envelope>({
    url: `${baseUrl()}api/rab/reportIssue`,
    data: JSON.stringify(report),
    headers: { 'Content-Type': 'application/json; charset=utf-8' },
  });
  return result.success && result.body?.status?.success !== false;
}
