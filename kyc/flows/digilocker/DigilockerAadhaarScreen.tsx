import { useBack } from '@device/screen/useBack';
import { WebPage } from '@device/views/WebPage';
import { ErrorType } from '@kyc/base/constants';
import { Loader } from '@kyc/base/ui/loaders';
import { Bootstrap } from '@kyc/engine/Bootstrap';
import { DIGILOCKER_URL_MAPPING, DIGILOCKER_WEB_URLS } from '@kyc/engine/digilocker';
import { initiateAadhaarDigilockerSubmissionFlow } from '@kyc/engine/gateway/documents';
import { useLandingConfig, workflowTypeOf } from '@kyc/engine/kycState';
import {
  isLandingInFront,
  navigateToMainScreen,
  type Resubmission,
} from '@kyc/engine/sdkNavigation';
import { trackEvent } from '@kyc/engine/trackEvent';
import { ERROR_CONSTANTS } from '@kyc/engine/vocabulary';
import { useFocusEffect, useIsFocused, useNavigation } from '@react-navigation/native';
import { useCallback, useEffect, useEffectEvent, useState } from 'react';
import { KeyboardAvoidingView, StyleSheet } from 'react-native';
import { useIsMounted, useRunWhenFocused } from '../screenHooks';
import { SafeAreaScreen } from '../ui/SafeAreaScreen';
import { awaitDocument } from './awaitDocument';

/**
 * Submits an Aadhaar through DigiLocker, the government's document service. The user signs in and
 * gives consent on DigiLocker's web pages. Then the gateway fetches the document, and
 * `awaitDocument` polls for the result.
 */
export function DigilockerAadhaarScreen({ route }: { route: { params?: Partial<Resubmission> } }) {
  const { reUpload = false, existingTaskId = null } = route.params ?? {};
  const { digilocker_aadhar: texts } = useLandingConfig();
  const runWhenFocused = useRunWhenFocused();
  const isMounted = useIsMounted();
  const isFocused = useIsFocused();
  const [task, setTask] = useState<{ link: string; taskId: string }>();
  /** Whether DigiLocker's last page was reached, with or without the user's consent. */
  const [hasReachedEnd, setReachedEnd] = useState(false);
  /** Whether the polling is over while DigiLocker's last page stays open. */
  const [isSettled, setSettled] = useState(false);
  const navigation = useNavigation();

  const goToMainScreen = useCallback(
    (errorText = '') => {
      const showLanding = () => {
        Bootstrap.setAddressErrorMsg(errorText);
        navigateToMainScreen({ reload: true });
      };
      if (isLandingInFront()) {
        showLanding();
      } else {
        runWhenFocused(showLanding);
      }
    },
    [runWhenFocused],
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
        throw new Error('Reply to the start of the DigiLocker submission has no link');
      }
      setTask(data);
    } catch (error) {
      Bootstrap.onError(error, ERROR_CONSTANTS.DIGILOCKER_ERROR, ErrorType.ERROR);
      // No message if the user has gone back in the meantime.
      if (isMounted()) {
        goToMainScreen(texts.errorCodeMapping.default);
      }
    }
  });
  useEffect(() => {
    void initiateDigilocker();
  }, []);

  // Poll while this screen or the landing screen is in front. So a user who goes back early still
  // sees the result on the landing screen. On other screens the polling stops, and the user stays
  // there.
  useFocusEffect(
    useCallback(() => {
      let isInFront = true;
      if (task && hasReachedEnd && !isSettled) {
        const shouldContinue = () => isInFront || isLandingInFront();
        void awaitDocument(task.taskId, shouldContinue, texts).then((result) => {
          if (result && (result.returnsToLanding || !isInFront)) {
            goToMainScreen(result.errorText);
          } else if (result) {
            setSettled(true);
          }
        });
      }
      return () => {
        isInFront = false;
      };
    }, [task, hasReachedEnd, isSettled, goToMainScreen, texts]),
  );

  // After the last page there may be a new document, so refresh the landing screen.
  useBack(() => (hasReachedEnd ? goToMainScreen() : navigation.goBack()));

  const onWebChange = (url = '') => {
    for (const [page, event] of DIGILOCKER_URL_MAPPING) {
      if (url.includes(page)) {
        trackEvent(event);
      }
    }
    if (url.startsWith(DIGILOCKER_WEB_URLS.FINAL_SCREEN)) {
      setReachedEnd(true);
    }
  };
  return (
    <SafeAreaScreen>
      {task ? (
        <KeyboardAvoidingView behavior="padding" style={styles.page}>
          <WebPage onLoadEnd={onWebChange} title="DigiLocker" url={task.link} />
        </KeyboardAvoidingView>
      ) : (
        isFocused && <Loader onClose={() => navigation.goBack()} />
      )}
    </SafeAreaScreen>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
