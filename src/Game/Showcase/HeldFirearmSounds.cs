/*
 * Listens to the HeldFirearm on the same object and plays its events from one sound bank, at this
 * component's position.
 */
using Engine.Content;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Presentation;

namespace RadazUvodarIderezi.Scripts.Showcase;

/// <summary>Makes the shots and the handling of the firearm beside it heard.</summary>
public sealed class HeldFirearmSounds : Component
{
    [Serialized]
    internal TourSounds _sounds = null!;

    [Serialized]
    internal SoundBankAsset _bank = null!;

    [Serialized]
    internal bool _isSilenced;

    protected override void Awake()
    {
        var firearm = SceneObject.Require<HeldFirearm>();
        firearm.Fired += () => Play(_isSilenced ? "FireSuppressed" : "Fire");
        // Handled passes the sound's name itself, often an animation event's text, so the bank's
        // names must match those.
        firearm.Handled += Play;
    }

    private void Play(string sound) => _sounds.Play(_bank, sound, Transform.Position);
}
