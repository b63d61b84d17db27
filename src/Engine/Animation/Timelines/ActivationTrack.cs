using Engine.Content;
using Engine.Scenes;

namespace Engine.Animation;

/// <summary>Keeps an object active for as long as the track lasts, and inactive before and after.</summary>
public sealed class ActivationTrack : TimelineTrack
{
    [Serialized]
    internal SceneObject _target = null!;

    public override void Show(float seconds) => _target.IsActive = seconds >= 0 && seconds < _duration;
}
