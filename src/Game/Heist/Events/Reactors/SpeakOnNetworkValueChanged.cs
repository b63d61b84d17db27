/*
 * Queues a radio clip at the first count change, unless the tracker says that the count stood
 * there before this peer came.
 */
using Engine.Content;
using Engine.Injection;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Presentation;

namespace RadazUvodarIderezi.Scripts.Heist;

/// <summary>Has the radio say something once.</summary>
public sealed class SpeakOnNetworkValueChanged : Component, IHandleNetworkValueChanges
{
    [Serialized, SoundOf]
    internal string _clip = "";

    [Inject]
    private UISounds _uiSounds = null!;

    private bool _hasSpoken;

    public void OnNetworkValueChanged(NetworkedGenericGameEventTracker tracker)
    {
        if (!_hasSpoken && !tracker.IsOldNews)
        {
            _uiSounds.QueueObjectiveClip(_clip);
        }

        // Set even when nothing was queued, so a late joiner stays silent on later changes too.
        _hasSpoken = true;
    }
}
