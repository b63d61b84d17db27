using Engine.Content;
using Engine.Injection;
using Engine.Net;

namespace RadazUvodarIderezi.Scripts.Presentation;

/// <summary>Lets everybody hear that a device has noticed somebody, which only the authority knows.</summary>
public sealed partial class NoticeSound : NetworkBehaviour
{
    [Serialized]
    internal SoundBankAsset _sounds = null!;

    [Serialized, SoundOf(nameof(_sounds))]
    internal string _soundName = "";

    [Inject(Optional = true)]
    private SoundManager? _soundManager;

    /// <summary>How many have been noticed; the authority adds one to be heard.</summary>
    [Networked(nameof(Play))]
    public partial int Noticed { get; set; }

    private void Play()
    {
        if (Noticed > 0 && _soundManager?.TryGetSoundPlayer(_sounds, _soundName, out var player) == true)
        {
            player.Play3D(Transform.Position);
        }
    }
}
