using Engine;
using Engine.Animation;
using Engine.Content;

namespace RadazUvodarIderezi.Scripts.UI.Kit;

/// <summary>A sound of the interface at a moment of a timeline.</summary>
public sealed class SoundTrack : TimelineTrack
{
    [Serialized]
    internal UiSound _sound;

    public override void Begin() => Application.Current.UiSounds.Play(_sound);
}
