using Engine.Content;
using Engine.Injection;
using Engine.Mathematics;
using Engine.Net;
using Engine.Physics;
using RadazUvodarIderezi.Scripts.Presentation;

namespace RadazUvodarIderezi.Scripts.Simulation.Firearm;

/// <summary>Blinds and deafens a character who has been near a flash.</summary>
public sealed partial class StunEffect : NetworkBehaviour
{
    [AutoGet]
    internal CharacterController _kcc = null!;

    [AutoGet]
    internal IAiAgent? _aiAgent;

    [Serialized]
    internal SoundBankAsset _tinnitusSoundFX = null!;

    [Inject(Optional = true)]
    private SoundManager? _soundManager;

    private SimulationOutput _simulationOutput;

    public SimulationOutput GetSimulationOutput() => _simulationOutput;

    public Vector3 GetLookDirection() =>
        Vector3.Transform(Vector3.UnitZ, Quaternion.Euler(_kcc.FixedData.LookPitch, _kcc.FixedData.LookYaw));

    /// <summary>On the authority. It costs a player his sight, and a character of the computer his wits.</summary>
    /// <inheritdoc cref="ActivateBlindingFXRpc"/>
    public void Blind(float duration, float volume)
    {
        if (Object.InputAuthority.IsValid)
        {
            ActivateBlindingFXRpc(duration, volume);
        }
        else
        {
            _aiAgent?.Daze(duration);
        }
    }

    /// <param name="duration">Seconds until he sees clearly again.</param>
    /// <param name="volume">Of the ringing in his ears.</param>
    [Rpc(nameof(Stun), To = RpcTarget.InputAuthority)]
    private partial void ActivateBlindingFXRpc(float duration, float volume);

    protected override void Spawned() => _simulationOutput = default;

    private void Stun(float duration, float volume)
    {
        _simulationOutput = new(Runner.SimulationRenderTime, duration);
        if (_soundManager?.TryGetSoundPlayer(_tinnitusSoundFX, "Tinnitus", out var ringing) == true)
        {
            ringing.Play3D(Transform.Position, volumeMultiplier: volume);
        }
    }

    /// <param name="FlashTime">When it began, in the time that frames show.</param>
    public readonly record struct SimulationOutput(float FlashTime, float FlashDuration);
}
