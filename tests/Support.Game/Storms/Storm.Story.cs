using RadazUvodarIderezi.Scripts.Heist;
using RadazUvodarIderezi.Scripts.Match;
using RadazUvodarIderezi.Scripts.Simulation.Firearm;

namespace Support;

// What the crew is there for: whatever the others are up to, a heist gets on, until they are paid for it.
public sealed partial class Storm
{
    private readonly StoryWalk? _story;
    private readonly Dictionary<MatchPlayer, int> _cash = [];

    private bool IsLeaving => Objective?.Unit.Value == LevelObjective.Unit.Seconds;

    private LevelObjective.Model? Objective =>
        Host.Scope.Resolve<LevelObjectiveDirector>().GetModel().CurrentLevelObjective.Value;

    /// <summary>So that they come to their ends, and whatever follows from those happens at the wrong moment too.</summary>
    private void HurryMachines()
    {
        Host.All<HackableComputer>().ForEach(static machine => machine._totalHackTime = 12);
        Host.All<DrillPlacer>().ForEach(static place => place._drillPrefab._totalDrillTime = 20);
    }

    /// <summary>Does one thing that is asked for, and brings home what somebody carries.</summary>
    private void GetOn()
    {
        if (_story is null || !Host.IsAtPlay || Objective is not { } asked)
        {
            return;
        }

        if (!IsLeaving)
        {
            Note($"they are to do {asked.Description.Value}, {asked.CurrentAmount.Value} so far");
            Host.Do(() =>
            {
                _story.Nudge();
                return true;
            });
        }

        var van = Host.Application.Scenes.FindFirst<LootItemConsumer>();
        if (van is not null && Players.FirstOrDefault(IsLaden) is { } carrier)
        {
            Note(carrier, "brings his loot home");
            Move(carrier, van.Transform.Position);
        }
    }

    private bool IsLaden(MatchPlayer player) =>
        player.IsAtPlay && Host.Sees(player).Get<LootInventory>() is { IsEmpty: false };

    /// <summary>One step nearer to it. Nobody is struck down meanwhile, or they would never get there.</summary>
    private void GetAway()
    {
        foreach (var player in Players.Where(static each => each.IsAtPlay))
        {
            Host.Sees(player).Require<HitPoints>().AddInvulnerability(5);
        }

        GetOn();
        if (IsLeaving && !Players.Any(IsLaden))
        {
            HaveAllWant(_story!.Driver);
        }
    }

    private void RememberCash()
    {
        // Nobody is paid for what can hardly have been done in that time.
        _match.Services.Pass(TimeSpan.FromMinutes(10));
        foreach (var player in Players.Where(static each => each.IsAtPlay))
        {
            _cash[player] = CashOf(player);
        }
    }

    /// <summary>All are told the same, and have what they are told.</summary>
    private void CheckPay()
    {
        var outcome = _outcomes.GetValueOrDefault(Host) as MatchSummaryModel;
        foreach (var (player, cash) in _cash)
        {
            if (_outcomes.GetValueOrDefault(player) is not MatchSummaryModel { IsUnpaid: false } summary)
            {
                continue;
            }

            Note(player, $"has {summary.LocalPlayerMatchOutcome}, {summary.Payout}, {summary.Consolation}");
            if (_story is not null && outcome is not null && summary.Payout != outcome.Payout)
            {
                Report($"{NameOf(player)} is told {summary.Payout}, and the host {outcome.Payout}");
            }

            var paid = CashOf(player) - cash;
            if (paid != summary.Payout.TotalPayout + summary.Consolation)
            {
                Report($"{NameOf(player)} was paid {paid}");
            }
        }
    }

    private int CashOf(MatchPlayer player) =>
        _match.Services.Inside(player.Login.PlayFabId, static call => call.Player.Balances["CA"]);
}
