using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.PlayFab;
using RadazUvodarIderezi.Scripts.Simulation.Character;

namespace RadazUvodarIderezi.Scripts.Match;

/// <summary>Turns the level's contract and the outcome of the match into what a team earns, in cash.</summary>
public sealed class HeistPayoutCalculator(
    TeamManager teamManager,
    Locator<MatchConfig> matchConfigLocator,
    Locator<MatchInstanceData> matchInstanceDataLocator,
    Locator<MatchMode> matchModeLocator
)
{
    public Payout GetPayout(CommonEntityKey entityKey, MatchResults results) =>
        GetPayout(results.TeamOf(entityKey), results);

    public Payout GetPayout(NetworkTeamId team, MatchResults results)
    {
        var (config, instance) = (Require(matchConfigLocator), Require(matchInstanceDataLocator));
        var stash = Require(matchModeLocator).SceneObject.Get<ISecureBonusLoot>();
        if (!teamManager.TryGetTeamRoster(team, out var roster))
        {
            throw new KeyNotFoundException($"Team not found: {team}");
        }

        var level = config.GetLevelConfig(instance.Difficulty);
        var hasWon = results.WinningTeams.Contains(team);
        var civilians = roster
            .TeamMembers.Select(member => member.GetModel().CharacterModel?.DamageDealerModel)
            .Distinct()
            .Sum(dealer => dealer?.CivKills.Value ?? 0);
        return new(
            level.ContractCost,
            hasWon ? level.ContractPayout : 0,
            hasWon ? stash?.BonusLootSecured ?? 0 : 0,
            level.CleaningCostPerCivilian * civilians,
            hasWon && results.StealthCompletion ? level.StealthBonus : 0
        );
    }

    private static T Require<T>(Locator<T> locator) =>
        locator.TryGetInstance(out var instance)
            ? instance
            : throw new InvalidOperationException($"{typeof(T).Name} required");

    /// <param name="StealthBonusPercentage">A fraction.</param>
    public readonly record struct Payout(
        int ContractCost,
        int ContractPayout,
        int BonusPayout,
        int UnclampedCleaningCost,
        float StealthBonusPercentage
    )
    {
        public int TotalRevenue => ContractPayout + BonusPayout + StealthBonus;
        public int TotalExpenses => ContractCost + ClampedCleaningCost;
        public int ClampedCleaningCost => Math.Min(UnclampedCleaningCost, TotalRevenue);
        public int StealthBonus => (int)Math.Round(StealthBonusPercentage * (ContractPayout + BonusPayout));

        /// <summary>What each player of the team is paid. The contract's cost was charged on signing.</summary>
        public int TotalPayout => Math.Max(TotalRevenue - ClampedCleaningCost, 0);
        public int TotalProfit => TotalPayout - ContractCost;

        public override string ToString() =>
            $"ContractCost: {ContractCost}, ContractPayout: {ContractPayout}, BonusPayout: {BonusPayout}, "
            + $"UnclampedCleaningCost: {UnclampedCleaningCost}, StealthBonusPercentage: {StealthBonusPercentage}, "
            + $"TotalRevenue: {TotalRevenue}, TotalExpenses: {TotalExpenses}, "
            + $"ClampedCleaningCost: {ClampedCleaningCost}, StealthBonus: {StealthBonus}, "
            + $"TotalPayout: {TotalPayout}, TotalProfit: {TotalProfit}";
    }
}
