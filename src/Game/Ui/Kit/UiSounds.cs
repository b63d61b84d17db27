using Engine;

namespace RadazUvodarIderezi.Scripts.UI.Kit;

public enum UiSound
{
    Hover,
    Press,
    Back,
    Toggle,
    Error,

    /// <summary>Something is put on or into the hand.</summary>
    Equip,

    /// <summary>A player of the crew is ready.</summary>
    Ready,
    Coins,
    Upgrade,
    Claim,
    LevelUp,

    /// <summary>The wheel of a safe turns, for as long as it takes.</summary>
    SafeWheel,
    SafeDoor,

    /// <summary>A card from a safe is turned: one note for each rarity.</summary>
    CommonCard,
    RareCard,
    EpicCard,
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
