using Engine.Animation;
using Engine.Scenes;

namespace RadazUvodarIderezi.Scripts.Presentation;

/// <summary>Hands the sounds of a clip over as its time passes them: each once, and one at a time.</summary>
internal sealed class ClipSoundQueue
{
    private readonly Queue<(float Time, AnimationEvent Event)> _eventTimes = new(8);
    private float _lastEventTime = 1;

    /// <summary>The one whose sounds are queued; no other may empty the queue at its own pace.</summary>
    private AnimationClip? _clip;

    private PlayAudioAnimationEventReceiver? _receiver;
    private PlayFXAnimationEventReceiver? _effectReceiver;

    /// <summary>The rig's last part that takes sounds hears them.</summary>
    public void SendTo(SceneObject part) =>
        (_receiver, _effectReceiver) = (
            part.Get<PlayAudioAnimationEventReceiver>() ?? _receiver,
            part.Get<PlayFXAnimationEventReceiver>()
        );

    /// <summary>The next clip is heard from wherever it is first seen.</summary>
    public void Clear()
    {
        _eventTimes.Clear();
        _lastEventTime = 1;
    }

    /// <summary>The clip is shown at this fraction of its length.</summary>
    public void Advance(AnimationClip clip, float time)
    {
        if (_eventTimes.Count == 0 && clip.Events.Count > 0 && time < _lastEventTime)
        {
            _clip = clip;
            for (var i = 0; i < clip.Events.Count; i++)
            {
                _eventTimes.Enqueue((clip.Events[i].Time / clip.Length, clip.Events[i]));
            }
        }

        if (clip != _clip || !_eventTimes.TryPeek(out var next) || time <= next.Time)
        {
            return;
        }

        _eventTimes.Dequeue();
        _lastEventTime = time;
        if (_receiver.IsAlive())
        {
            _receiver.PlayAudio(next.Event.Text);
        }

        if (next.Event.Text == PlayFXAnimationEventReceiver.EventText && _effectReceiver.IsAlive())
        {
            _effectReceiver.PlayFX(next.Event.Number);
        }
    }
}
