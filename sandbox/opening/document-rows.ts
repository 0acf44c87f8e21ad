import { ParameterConstants as CODES, TASK_STATE } from '@/onboarding/core/codes';
import { TASKS, type Task } from '@/onboarding/core/tasks';
import { filesOf } from './file';
import type { OpeningRequest } from './requests';
import { returnTask, type TaskRow } from './tasks';

/** The bank rejects this applicant's document once, even if they are applying for a company. */
export const RETURNED_DOCUMENT_CPF = '39053344705';

export const refusalsOf = ({ records }: OpeningRequest) =>
  records<{ codigoDocumento: number; motivoRecusa: string }[]>('refused documents', () => []);

const typeSentFor = (request: OpeningRequest, { code }: Task) => [...filesOf(request, code).keys()].at(-1);

/** The types of document that the bank asks for. The applicant chooses the type of an identity document. */
const ASKED = new Map([
  [TASKS.SELFIE.code, 61],
  [TASKS.ADDRESS_PROOF.code, 62],
  [TASKS.COMPANY_ADDRESS_PROOF.code, 62],
  [TASKS.INCOME_PROOF.code, 63],
]);

/** Documents of another type than the task asks for don't help. */
const hasArrived = (request: OpeningRequest, { code }: Task) =>
  [...filesOf(request, code).keys()].some((type) => type === (ASKED.get(code) ?? type));

const picture = (task: Task, nomeTarefa: string, applies?: TaskRow['applies']): TaskRow => ({
  task,
  applies,
  needs: (request) => hasArrived(request, task),
  describe: (request) => ({ nomeTarefa, codigoTipoDocumento: ASKED.get(task.code) ?? typeSentFor(request, task) }),
});

/**
 * The tasks for sending documents. The bank checks the pictures before the task `after`. If it rejects one, the applicant sees
 * the `notice` and sends it again.
 */
function reviewed(notice: Task, pictures: TaskRow[], after: TaskRow): TaskRow[] {
  const isReturned = ({ states }: OpeningRequest) => pictures.some(({ task }) => states.get(task.code) === TASK_STATE.RETURNED);
  function review(request: OpeningRequest) {
    if (request.applicant.cpf !== RETURNED_DOCUMENT_CPF || refusalsOf(request).length > 0) return;
    for (const { task } of pictures) {
      const codigoDocumento = typeSentFor(request, task);
      if (codigoDocumento === undefined) continue;
      refusalsOf(request).push({ codigoDocumento, motivoRecusa: 'A foto ficou desfocada e não conseguimos ler os dados.' });
      returnTask(request, task);
      request.states.delete(notice.code);
    }
  }
  return [{ task: notice, applies: isReturned }, ...pictures, { ...after, onReach: review }];
}

const selfie = picture(TASKS.SELFIE, 'Selfie');

/** The bank already has a document of people it knows. */
const identityPictures = [
  picture(TASKS.DOCUMENT_PHOTOS, 'Documento de identidade', ({ known }) => !known),
  picture(TASKS.REGISTERED_DOCUMENT_PHOTOS, 'Documento de identidade', ({ known }) => known),
];

export const documents = reviewed(TASKS.RETURNED_DOCUMENTS_NOTICE, identityPictures, selfie);

export const youthDocuments = reviewed(
  TASKS.RETURNED_DOCUMENTS_NOTICE,
  [picture(TASKS.YOUTH_DOCUMENT_PHOTO, 'Documento de identidade')],
  selfie,
);

export const companyDocuments = reviewed(
  TASKS.RETURNED_DOCUMENTS,
  [...identityPictures, picture(TASKS.COMPANY_ADDRESS_PROOF, 'Comprovante de endereço')],
  selfie,
);

const sendsProofs = ({ features }: OpeningRequest) => !features.has(CODES.FEATURE_CODE_TO_SKIP_DOCUMENT);

/** Documents that can be skipped. */
export const proofs: TaskRow[] = [
  { task: TASKS.SKIP_DOCUMENT },
  picture(TASKS.ADDRESS_PROOF, 'Comprovante de endereço', sendsProofs),
  picture(
    TASKS.INCOME_PROOF,
    'Comprovante de renda',
    (request) => sendsProofs(request) && request.product.code !== CODES.SIMPLARA_ACCOUNTL_PRODUCT_CODE,
  ),
];
