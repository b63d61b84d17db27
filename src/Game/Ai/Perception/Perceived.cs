using Engine.Content;
using Engine.Injection;
using Engine.Net;
using Engine.Physics;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using RadazUvodarIderezi.Scripts.Simulation.Stats;

namespace RadazUvodarIderezi.Scripts.Ai;

/// <summary>Something that can be noticed: a character, or an item that should not lie there.</summary>
public sealed class Perceived : SimulationBehaviour
{
    /// <summary>A character's is made by its controller.</summary>
    [AutoGet]
    internal Collider? _collider;

    [AutoGet]
    internal CharacterController? _characterController;

    [AutoGet]
    internal LineOfSightHitSpotRoot? _lineOfSightHitSpotRoot;

    [AutoGet]
    internal StatRegistry? _statRegistry;

    [AutoGet]
    internal IProduceNoise? _noiseProducer;

    [AutoGet]
    internal AiAgent? _aiAgent;

    [AutoGet]
    internal ICasing? _casingMode;

    [Inject(Optional = true)]
    private PerceptionController? _perceptionController;

    private int _unseenStackCount;
    private int _silentStackCount;

    public bool CanBeSeen => _lineOfSightHitSpotRoot is not null && _unseenStackCount == 0;

    /// <summary>To them, one who still walks about unmasked is a customer.</summary>
    public bool CanBeSeenByCivilian => _unseenStackCount == 0 && _casingMode is not { CasingModeActiveLocal: true };

    public bool CanBeHeard => _noiseProducer is not null && _silentStackCount == 0;

    /// <summary>Nobody minds a customer who bumps into him.</summary>
    public bool CanBeFelt =>
        Collider is not null && _unseenStackCount == 0 && _casingMode is not { CasingModeActiveLocal: true };

    public bool IsAgent => _aiAgent is not null;

    public Collider? Collider => _collider ??= _characterController?.Collider;

    public LineOfSightHitSpotRoot? LineOfSightHitSpotRoot => _lineOfSightHitSpotRoot;

    public IProduceNoise? NoiseProducer => _noiseProducer;

    public AiAgent? AiAgent => _aiAgent;

    public void StartPerceptionOfMe() => _perceptionController?.AddPerceived(this);

    public void StopPerceptionOfMe() => _perceptionController?.RemovePerceived(this);

    public void IncrementUnseen() => _unseenStackCount++;

    public void DecrementUnseen() => _unseenStackCount = Math.Max(_unseenStackCount - 1, 0);

    public void IncrementSilent() => _silentStackCount++;

    public void DecrementSilent() => _silentStackCount = Math.Max(_silentStackCount - 1, 0);

    /// <summary>By how much it takes longer to see it.</summary>
    public float GetConcealmentStatMultiplier() =>
        _statRegistry?.TryGetCharacterStats(out var stats) == true ? stats.Concealment : 1;

    protected override void Despawned() => _perceptionController?.Forget(this);
}
