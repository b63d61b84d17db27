namespace RadazUvodarIderezi.Scripts.Match;

/// <summary>The component of a heist's mode that knows what the crew has taken beyond the contract.</summary>
public interface ISecureBonusLoot
{
    /// <summary>What the bonus loot that is in safety is worth, in cash.</summary>
    int BonusLootSecured { get; }
}
