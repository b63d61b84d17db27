/*
 * Each check recounts the respawners and compares the humans among them with the expected number;
 * single player passes at once. The first human counted starts a clock that later checks do not
 * reset, even if he leaves. Bots are counted only for ToString.
 */
using Engine.Content;
using Engine.Injection;
using Engine.Net;
using RadazUvodarIderezi.Scripts.Simulation.Character;

namespace RadazUvodarIderezi.Scripts.Match;

/// <summary>Waits until everybody who is expected stands in the level, but only so long after the first of them.</summary>
public sealed class WaitForPlayersMatchStartCondition : SimulationBehaviour, IMatchStartCondition
{
    /// <summary>How many players to wait for if no matchmaker has said so.</summary>
    [Serialized]
    internal int _minimumPlayerCount = 2;

    [Serialized]
    internal int _timeoutSeconds = 30;

    [Inject]
    private MatchInput _matchInput = null!;

    private readonly List<Respawner> _respawners = [];
    private float? _firstHumanSpawnedTime;
    private int _humans;
    private int _bots;

    /// <summary>
    /// A match result with an empty member list gives 0, not the minimum, and then the check passes
    /// with nobody there.
    /// </summary>
    private int Expected => _matchInput.GetMatchResult?.Members?.Count ?? _minimumPlayerCount;

    public bool CheckMatchStarted(MatchMode matchMode)
    {
        if (Runner.IsSinglePlayer)
        {
            return true;
        }

        Count();
        if (_humans > 0)
        {
            _firstHumanSpawnedTime ??= Runner.SimulationTime;
        }

        // With a timeout of 30 and the first human at 12, a lone player starts the match once the
        // time is past 42.
        return _humans >= Expected || (_humans > 0 && Runner.SimulationTime > _firstHumanSpawnedTime + _timeoutSeconds);
    }

    public override string ToString() =>
        $"Respawners: {_respawners.Count}, SpawnedHumans: {_humans}/{Expected}, SpawnedBots: {_bots}";

    private void Count()
    {
        (_humans, _bots) = (0, 0);
        _respawners.Clear();
        foreach (var respawner in Runner.GetAllBehaviours(_respawners))
        {
            // A respawner that still wants a respawn counts as neither human nor bot.
            if (!respawner.DesiresRespawn)
            {
                (respawner.Object.InputAuthority.IsValid ? ref _humans : ref _bots)++;
            }
        }
    }
}
