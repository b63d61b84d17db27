using Engine;

namespace RadazUvodarIderezi.Scripts.UI.Kit;

public enum UiSound
{
    Hover,
    Press,
    Back,
    Toggle,
    Error,
}

/// <summary>Widgets say here what should be heard; whoever owns the clips listens.</summary>
public sealed class UiSounds
{
    public event Action<UiSound>? Played;

    public void Play(UiSound sound) => Played?.Invoke(sound);
}

public static class UiSoundsExtensions
{
    extension(Application application)
    {
        public UiSounds UiSounds => application.Facility<UiSounds>();
    }
}
