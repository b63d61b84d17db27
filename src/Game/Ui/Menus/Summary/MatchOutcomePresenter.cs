/*
 * Shows scene objects by match outcome; the base class does the work.
 */
using RadazUvodarIderezi.Scripts.Match;

namespace RadazUvodarIderezi.Scripts.UI;

public sealed class MatchOutcomePresenter : StateActivateSceneObjectPresenter<MatchOutcome>;
