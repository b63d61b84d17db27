using Engine.Async;
using Engine.Content;
using Engine.Injection;
using Engine.Net;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Match;
using RadazUvodarIderezi.Shared.Progression;

namespace RadazUvodarIderezi.Scripts.Simulation.Stats;

/// <summary>Weakens an opponent, who is authored at full strength: the easier the match, the more.</summary>
[TickAfter(typeof(StatRegistry))]
public sealed class DifficultyStatsModifier : SimulationBehaviour
{
    [Serialized]
    internal HitPointStatsModifiersAsset? _hitpointsStatsModifiersAsset;

    [Serialized]
    internal FirearmStatsModifiersAsset? _firearmStatsModifiersAsset;

    /// <summary>What sets his firearm above a player's. It counts in full at every difficulty.</summary>
    [Serialized]
    internal FirearmStatsModifiersAsset? _firearmStrength;

    [AutoGet]
    internal StatRegistry _statRegistry = null!;

    [Inject]
    private Locator<MatchInstanceData> _matchInstanceDataLocator = null!;

    private int _despawns;

    /// <summary>How much of the modifiers counts. The three highest difficulties are not played, and have none.</summary>
    public static float MultiplierOf(Difficulty difficulty) =>
        difficulty switch
        {
            Difficulty.Tutorial => 1,
            Difficulty.Easy => 0.8f,
            Difficulty.Normal => 0.7f,
            Difficulty.Hard => 0.6f,
            Difficulty.VeryHard => 0.4f,
            Difficulty.Vexholm => 0.2f,
            _ => throw new ArgumentOutOfRangeException(nameof(difficulty), difficulty, null),
        };

    protected override void Spawned() => Register().Forget();

    protected override void Despawned() => _despawns++;

    private async Task Register()
    {
        var despawnsBefore = _despawns;
        var match = await _matchInstanceDataLocator.ToTask();
        if (_despawns != despawnsBefore)
        {
            // A pool may have brought it back meanwhile, and that life waits for itself.
            return;
        }

        var multiplier = MultiplierOf(match.Difficulty);
        Add(_hitpointsStatsModifiersAsset, multiplier);
        Add(_firearmStatsModifiersAsset, multiplier);
        Add(_firearmStrength, 1);
    }

    private void Add<T>(StatModifiersAsset<T>? modifiers, float multiplier)
        where T : unmanaged
    {
        if (modifiers is not null)
        {
            _statRegistry.GetHolder<T>().AddStaticStatModifiers(modifiers.StatModifiers, multiplier);
        }
    }
}
