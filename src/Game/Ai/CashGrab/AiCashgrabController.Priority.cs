namespace RadazUvodarIderezi.Scripts.Ai;

public sealed partial class AiCashgrabController
{
    /// <summary>What a bot is to do next in a match for cash.</summary>
    public enum Priority
    {
        StealCash = 0,
        CarryHome = 1,
        Attack = 2,
        Revive = 3,
        PickupBag = 4,
        Defend = 5,
        UseDeployAbility = 6,
        UseDeployThrowable = 7,
        Idle = 8,
    }
}
