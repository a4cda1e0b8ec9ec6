import { useBack } from '@device/screen/useBack';
import { WebPage } from '@device/views/WebPage';
import { ErrorType } from '@kyc/base/constants';
import { Loader } from '@kyc/base/ui/loaders';
import { Bootstrap } from '@kyc/engine/Bootstrap';
import { useLandingConfig, workflowTypeOf } from '@kyc/engine/check';
import { DIGILOCKER_URL_MAPPING, DIGILOCKER_WEB_URLS } from '@kyc/engine/digilocker';
import { initiateAadhaarDigilockerSubmissionFlow } from '@kyc/engine/gateway/documents';
import {
  isLandingInFront,
  navigateToMainScreen,
  type Resubmission,
} from '@kyc/engine/sdkNavigation';
import { trackEvent } from '@kyc/engine/trackEvent';
import { ERROR_CONSTANTS } from '@kyc/engine/vocabulary';
import { useFocusEffect, useNavigation } from '@react-navigation/native';
import { useCallback, useEffect, useEffectEvent, useState } from 'react';
import { KeyboardAvoidingView, StyleSheet } from 'react-native';
import { useLeadOn } from '../screenHooks';
import { Frame } from '../ui/Frame';
import { awaitDocument } from './awaitDocument';

/** The government's document service hands over the Aadhaar, on pages of its own. */
export function DigilockerAadhaarScreen({ route }: { route: { params?: Partial<Resubmission> } }) {
  const { reUpload = false, existingTaskId = null } = route.params ?? {};
  const { digilocker_aadhar: texts } = useLandingConfig();
  const leadOn = useLeadOn();
  const [task, setTask] = useState<{ link: string; taskId: string }>();
  /** The pages are through, whatever the user has said there. */
  const [hasAnswered, setAnswered] = useState(false);
  const [isSettled, setSettled] = useState(false);
  const navigation = useNavigation();

  const goToMainScreen = useCallback(
    (errorText = '') => {
      const go = () => {
        Bootstrap.setAddressErrorMsg(errorText);
        navigateToMainScreen({ reload: true });
      };
      if (isLandingInFront()) {
        go();
      } else {
        leadOn(go);
      }
    },
    [leadOn],
  );

  const initiateDigilocker = useEffectEvent(async () => {
    try {
      const workflow = Bootstrap.getWorkflow();
      const { data } = await initiateAadhaarDigilockerSubmissionFlow(
        String(workflow?.workflowConfigDetails.id),
        reUpload,
        existingTaskId,
        workflowTypeOf(workflow),
      );
      if (!data?.link) {
        throw new Error('There is no page to open');
      }
      setTask(data);
    } catch (error) {
      Bootstrap.onError(error, ERROR_CONSTANTS.DIGILOCKER_ERROR, ErrorType.ERROR);
      goToMainScreen(texts.errorCodeMapping.default);
    }
  });
  useEffect(() => {
    void initiateDigilocker();
  }, []);

  // Who goes back early still gets his document, on the landing screen. Who does something else
  // meanwhile isn't asked for and isn't fetched back.
  useFocusEffect(
    useCallback(() => {
      let isInFront = true;
      if (task && hasAnswered && !isSettled) {
        const shouldContinue = () => isInFront || isLandingInFront();
        void awaitDocument(task.taskId, shouldContinue, texts).then((ending) => {
          if (ending && (ending.leadsBack || !isInFront)) {
            goToMainScreen(ending.errorText);
          } else if (ending) {
            setSettled(true);
          }
        });
      }
      return () => {
        isInFront = false;
      };
    }, [task, hasAnswered, isSettled, goToMainScreen, texts]),
  );

  // The landing screen knows nothing of the new document yet.
  useBack(() => (hasAnswered ? goToMainScreen() : navigation.goBack()));

  const onWebChange = (address = '') => {
    for (const [page, event] of DIGILOCKER_URL_MAPPING) {
      if (address.includes(page)) {
        trackEvent(event);
      }
    }
    if (address.startsWith(DIGILOCKER_WEB_URLS.FINAL_SCREEN)) {
      setAnswered(true);
    }
  };
  return (
    <Frame>
      {task ? (
        <KeyboardAvoidingView behavior="padding" style={styles.page}>
          <WebPage onLoadEnd={onWebChange} title="DigiLocker" url={task.link} />
        </KeyboardAvoidingView>
      ) : (
        <Loader onClose={() => navigation.goBack()} />
      )}
    </Frame>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
