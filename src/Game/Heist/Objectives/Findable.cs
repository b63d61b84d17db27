using Engine.Content;
using Engine.Injection;
using Engine.Net;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Match;
using RadazUvodarIderezi.Scripts.Presentation;
using RadazUvodarIderezi.Shared.Progression;

namespace RadazUvodarIderezi.Scripts.Heist;

/// <summary>
/// Stands out only once somebody has looked at it from near by, and for good. What an objective needs can be found while
/// that is its turn, and gives itself away after a while.
/// </summary>
public sealed partial class Findable : NetworkBehaviour, IOutlineSource
{
    [AutoGet]
    internal ObjectiveOutline? _objectiveOutline;

    [AutoGet]
    internal BonusLootItem? _bonusLootItem;

    [AutoGet]
    internal LootItem? _lootItem;

    /// <summary>Seconds.</summary>
    [Serialized]
    internal float _revealDelayEasyDifficulty;

    /// <inheritdoc cref="_revealDelayEasyDifficulty"/>
    [Serialized]
    internal float _revealDelayNonEasyDifficulty = 120;

    /// <summary>Behind a wall it is only hinted at.</summary>
    [Serialized]
    internal bool _lowVisibilityOnObstructed;

    [Inject]
    private Locator<MatchInstanceData> _instanceLocator = null!;

    private float _revealTime;

    [Networked]
    public partial bool Found { get; private set; }

    OutlineFacts IOutlineSource.OutlineFacts =>
        !Found ? OutlineFacts.None
        // Players know loot by its colour, whoever it is for.
        : _bonusLootItem is not null || _lootItem is not null ? OutlineFacts.Found | OutlineFacts.BonusLoot
        : _lowVisibilityOnObstructed ? OutlineFacts.Found | OutlineFacts.LowVisibilityOnObstructed
        : OutlineFacts.Found;

    private bool IsWanted => _objectiveOutline?.HasValidObject() == true && _objectiveOutline.Enabled;

    /// <summary>Called on the authority when a player has it before his eyes.</summary>
    public void Find() => Found |= _objectiveOutline?.HasValidObject() != true || IsWanted;

    protected override void Spawned() => _revealTime = 0;

    protected override void Tick()
    {
        if (!HasStateAuthority || Found || !_instanceLocator.TryGetInstance(out var instance))
        {
            return;
        }

        if (_revealTime > 0)
        {
            Found = Runner.SimulationTime > _revealTime;
        }
        else if (IsWanted)
        {
            _revealTime =
                Runner.SimulationTime
                + (instance.Difficulty == Difficulty.Easy ? _revealDelayEasyDifficulty : _revealDelayNonEasyDifficulty);
        }
    }
}
