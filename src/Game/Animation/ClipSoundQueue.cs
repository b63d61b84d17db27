using Engine.Animation;
using Engine.Scenes;

namespace RadazUvodarIderezi.Scripts.Presentation;

/// <summary>Hands the sounds of a clip over as its time passes them: each once, and one at a time.</summary>
internal sealed class ClipSoundQueue
{
    private readonly Queue<(float Time, AnimationEvent Event)> _eventTimes = new(8);
    private float _lastEventTime = 1;

    public PlayAudioAnimationEventReceiver? Receiver { get; set; }
    public PlayFXAnimationEventReceiver? EffectReceiver { get; set; }

    /// <summary>Another state begins, whose clip is heard wherever it is first seen.</summary>
    public void Clear()
    {
        _eventTimes.Clear();
        _lastEventTime = 1;
    }

    /// <summary>The clip is shown at this fraction of its length.</summary>
    public void Advance(AnimationClip clip, float time)
    {
        if (_eventTimes.Count == 0 && time < _lastEventTime)
        {
            for (var i = 0; i < clip.Events.Count; i++)
            {
                _eventTimes.Enqueue((clip.Events[i].Time / clip.Length, clip.Events[i]));
            }
        }

        if (!_eventTimes.TryPeek(out var next) || time <= next.Time)
        {
            return;
        }

        _eventTimes.Dequeue();
        _lastEventTime = time;
        if (Receiver.IsAlive())
        {
            Receiver.PlayAudio(next.Event.Text);
        }

        if (next.Event.Text == PlayFXAnimationEventReceiver.EventText && EffectReceiver.IsAlive())
        {
            EffectReceiver.PlayFX(next.Event.Number);
        }
    }
}
