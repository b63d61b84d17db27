using Engine.Scenes;

namespace Engine.Audio;

/// <summary>The player's ears, usually on the main camera. Of several, the one that was enabled last hears.</summary>
public sealed class AudioListener : Component
{
    protected override void OnEnable() => Application.Audio.Listeners.Add(this);

    protected override void OnDisable() => Application.Audio.Listeners.Remove(this);
}
