using Engine.Content;
using Engine.Injection;
using Engine.Net;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using RadazUvodarIderezi.Scripts.Simulation.Stats;

namespace RadazUvodarIderezi.Scripts.Presentation;

/// <summary>Tells whoever looks through its bearer that a buff has begun.</summary>
public sealed class BuffSound : SimulationBehaviour
{
    [Serialized]
    internal SoundBankAsset _sounds = null!;

    [Serialized, SoundOf(nameof(_sounds))]
    internal string _soundName = "";

    [AutoGet]
    internal Buff _buff = null!;

    [Inject(Optional = true)]
    private SoundManager? _soundManager;

    private bool _isTold;

    protected override void Spawned() => _isTold = false;

    protected override void Render()
    {
        if (_isTold || _buff.BuffReceiver is not { } bearer)
        {
            return;
        }

        _isTold = true;
        if (
            bearer.SceneObject.Get<Spectatable>()?.GetRenderOutput().CurrentlySpectated == true
            && _soundManager?.TryGetSoundPlayer(_sounds, _soundName, out var player) == true
        )
        {
            player.Play3D(bearer.Transform.Position);
        }
    }
}
